import { Box, IMAGE_SIZES, Image, Text, theme } from '@/design-system';
import { Icons } from '@/design-system/icons';
import { useTranslation } from '@/locales';

import type { ShownGiveaway } from '../shownGiveaway';
import { GradientBackgroundIcon } from './GradientBackgroundIcon';

const RESULTS = {
  successful: { Icon: Icons.Medal, backgroundColor: '#CEFF93' },
  unsuccessful: { Icon: Icons.FistBump, backgroundColor: '#FFD678' },
};

const logo = { width: 86, height: 86 };

function Partner({ logoUrl, numberOfEntries }: { logoUrl?: string; numberOfEntries?: number | string }) {
  const { t } = useTranslation();
  return (
    <>
      <Box
        {...logo}
        borderRadius={16}
        overflow="hidden"
        backgroundColor="white"
        style={{ boxShadow: theme.elevations[1] }}
      >
        {logoUrl && (
          <Image
            source={{ uri: logoUrl, width: IMAGE_SIZES.small3x }}
            placeholder={{ preset: 'white' }}
            contentFit="contain"
            accessibilityIgnoresInvertColors
            style={logo}
          />
        )}
      </Box>
      {numberOfEntries !== undefined && (
        <Box padding="s2" borderRadius={8} backgroundColor="brand_spring_green">
          <Text variant="body_semibold" color="brand_forest_green">
            {`${numberOfEntries} ${t('SANTerms.CompetitionEntries')}`}
          </Text>
        </Box>
      )}
    </>
  );
}

export function GiveawayHeader({ giveaway }: { giveaway: ShownGiveaway }) {
  const { type, title, content, partnerLogoUrl, numberOfEntries } = giveaway;
  return (
    <Box alignItems="center" gap="s4">
      {type === 'successful' || type === 'unsuccessful' ? (
        <GradientBackgroundIcon
          {...RESULTS[type]}
          iconColor={theme.colors.nero}
          iconSize={120}
          width={280}
          height={182}
        />
      ) : (
        <Partner logoUrl={partnerLogoUrl} numberOfEntries={numberOfEntries} />
      )}
      <Text variant="headline" color="secondary" textAlign="center" accessibilityRole="header">
        {title}
      </Text>
      <Text color="secondary" textAlign="center">
        {content}
      </Text>
    </Box>
  );
}
