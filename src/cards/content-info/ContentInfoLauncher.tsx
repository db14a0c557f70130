import { usePathname, useRouter } from 'expo-router';
import type { PropsWithChildren } from 'react';

import { Box, Button, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import type { ContentInfoContext } from '@/links';
import { isQuorvexStaff, useDebugAdsStore, useGetMemberAccount } from '@/member';

const { colors, elevations, spacing } = theme;
const { s2, s4, s12 } = spacing;

const offsets = {
  'top-left': { top: s2, start: s2 },
  'top-right': { top: s4, end: s4 },
  'bottom-left': { bottom: s4, start: s4 },
  'bottom-right': { bottom: s4, end: s4 },
  /** Below a tag in the card's corner. */
  'top-left-tags': { top: s12, start: s4 },
};

type ContentInfo = {
  position?: keyof typeof offsets;
  contentId: string;
  /** "benefit" or "placement". */
  contentType: string;
  /** What else there is to know of where the content came from. */
  context?: ContentInfoContext;
};

export type ContentInfoLauncherProps = PropsWithChildren<ContentInfo>;

function HelpButton({ position = 'top-left', contentId, contentType, context }: ContentInfo) {
  const router = useRouter();
  const screenPathname = usePathname();
  return (
    <Button
      testID="help-button"
      accessibilityLabel="Content info"
      onPress={() =>
        router.push({
          pathname: '/content-info-modal',
          params: { contentId, contentType, screenPathname, ...context },
        })
      }
      padding="s1"
      backgroundColor="black_40"
      zIndex={1}
      style={[{ position: 'absolute', borderRadius: '50%', boxShadow: elevations[2] }, offsets[position]]}
    >
      <Icons.HelpIcon width={20} height={20} color={colors.white} />
    </Button>
  );
}

/** For staff, lays a button over a card that tells where its content comes from. Others see the card as it is. */
export function ContentInfoLauncher({ children, ...info }: ContentInfoLauncherProps) {
  const { data: account } = useGetMemberAccount();
  const isHidden = useDebugAdsStore((state) => state.hideContentHelper);
  if (isHidden || !isQuorvexStaff(account?.email)) return children;
  return (
    // It grows, so that a card that fills its tile still does inside it.
    <Box position="relative" flexGrow={1}>
      <HelpButton {...info} />
      {children}
    </Box>
  );
}
