import { goBackOrHome } from '../goBackOrHome';
import { FallbackErrorMsg } from './FallbackErrorMsg';
import { useOnFocus } from './useOnFocus';

export function BackOrHomeRedirect() {
  useOnFocus('BackOrHomeRedirect', goBackOrHome);
  return <FallbackErrorMsg />;
}
