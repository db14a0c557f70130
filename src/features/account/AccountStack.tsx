import { useTheme } from '@/design-system';
import { useIsSignedIn } from '@/identity';
import { AreaStack, OnceOpened } from '@/navigation';

export function AccountStack() {
  const { colors } = useTheme();
  const isSignedIn = useIsSignedIn();
  const greenForVisitors = { contentStyle: { backgroundColor: colors.brand_spring_green } };
  return (
    <OnceOpened>
      <AreaStack background="secondary" options={isSignedIn ? undefined : greenForVisitors} />
    </OnceOpened>
  );
}
