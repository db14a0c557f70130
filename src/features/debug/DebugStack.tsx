import { useAuth0Store } from '@/identity';
import { isQuorvexStaff } from '@/member';
import { AreaStack, DismissToRedirect } from '@/navigation';

/** Only staff get in, whatever led here: a press in there may clear what the app keeps. */
export function DebugStack() {
  const email = useAuth0Store((state) => state.user?.email);
  if (!isQuorvexStaff(email)) return <DismissToRedirect href="/" />;
  return <AreaStack hasHeader background="secondary" options={{ title: 'Debug Screen' }} />;
}
