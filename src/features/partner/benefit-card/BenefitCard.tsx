import { View } from 'react-native';

import { Saveable } from '@/cards';
import { Box, Button, IMAGE_SIZES, Image, Tag, Text, theme, useFontScale, useHasLargeLetters } from '@/design-system';
import { useTranslation } from '@/locales';

import type { OpenBenefit } from '../access/useOpenBenefit';
import type { PartnerBenefitProps } from '../sections/partnerScreenConfig';
import { BenefitCardTitle } from './BenefitCardTitle';
import { BenefitUse } from './BenefitUse';

/** Least height of a closed card, and width of its picture. Larger letters need more. */
const BENEFIT_CARD_HEIGHT = 128;
const MOST_TAGS = 2;

type Props = PartnerBenefitProps & {
  /** The partner's name. */
  host: string;
  /** What the card holds while it's open. */
  opened: OpenBenefit | undefined;
  onPress: () => void;
  onTermsAndConditionsPress: () => void;
};

/** One offer of a partner. */
export function BenefitCard({ title, benefitImage, channel, tags, saveable, opened, onPress, ...body }: Props) {
  const { t } = useTranslation();
  const fontScale = useFontScale();
  const hasLargeLetters = useHasLargeLetters();
  const isExpanded = Boolean(opened);
  return (
    <View testID="benefit-card" style={FRAME}>
      <Saveable type="benefit" benefit={saveable} trackingPlacement="partner-screen">
        <Button
          accessibilityState={{ expanded: isExpanded }}
          flexDirection="row"
          minHeight={BENEFIT_CARD_HEIGHT}
          throttleWait={0}
          activeOpacity={isExpanded ? 1 : undefined}
          onPress={onPress}
          style={FOCUS_INSIDE}
        >
          <Image
            // As the tile that led here asked for it: then it's on the phone already.
            source={benefitImage ? { uri: benefitImage, width: IMAGE_SIZES.medium3x } : undefined}
            placeholder={{ preset: 'generic' }}
            // Makes room for larger letters, and on small phones.
            style={{ width: BENEFIT_CARD_HEIGHT / fontScale, maxWidth: '40%', minHeight: BENEFIT_CARD_HEIGHT }}
          />
          <Box flex={1} gap="s1" padding="s3">
            {/* The heart lies beside the texts; in large letters, the first of them is as high as it. */}
            <Text variant="body_small" color="secondary" paddingEnd="s9">
              {t(channel === 'instore' ? 'Terms.InStore' : 'Terms.Online')}
            </Text>
            <Box paddingEnd={hasLargeLetters ? 's0' : 's9'}>
              <BenefitCardTitle
                title={title}
                isExpanded={isExpanded}
                numberOfLinesWhenCollapsed={tags.length > 0 ? 2 : 3}
              />
            </Box>
            <Box flexDirection="row" flexWrap="wrap" gap="s1">
              {tags.slice(0, MOST_TAGS).map((tag) => (
                <Tag key={tag.text} {...tag} />
              ))}
            </Box>
          </Box>
        </Button>
        {/* Not inside the button above: screen readers and some browsers can't reach buttons in a button. */}
        {opened && <BenefitUse {...body} opened={opened} onPress={onPress} />}
      </Saveable>
    </View>
  );
}

const FRAME = {
  borderRadius: 8,
  overflow: 'hidden',
  boxShadow: theme.elevations[2],
  backgroundColor: theme.colors.background_alt,
} as const;

/** Else the frame would cut off what shows keyboard users where they are. */
const FOCUS_INSIDE = { outlineOffset: -2 };
