import { goBackOrHome } from '../goBackOrHome';
import { FallbackErrorMsg } from './FallbackErrorMsg';
import { useOnFocus } from './useOnFocus';

export function BackOrHomeRedirect() {
  useOnFocus('Error during BackOrHomeRedirect:', goBackOrHome);
  return <FallbackErrorMsg />;
}
