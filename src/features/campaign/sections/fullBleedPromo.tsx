import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { z } from 'zod';

import { ARC_HEIGHT, Box, Button, IMAGE_SIZES, Image, Text, isColorLight, theme } from '@/design-system';
import { calculateHref, isPerkUrl } from '@/links';
import { type SectionHost, type SectionKind, readBlock } from '@/sections';

import { colour, maybeWords } from '../layout/fields';

type FullBleedPromoProps = {
  heading?: { text?: string; colour?: string };
  backgroundImageUrl: string;
  partnerImageUrl?: string;
};

type FullBleedPromoSectionProps = FullBleedPromoProps & { targetUrl: string };

const { spacing } = theme;

/** The next section begins with an arc over the end of the picture. */
const aboveArc = { padding: spacing.s6, paddingBottom: spacing.s6 + ARC_HEIGHT };

const ASPECT_RATIO = 393 / 256;

/** Grows with its heading, which may be long and in large letters. */
function FullBleedPromo({ heading, backgroundImageUrl, partnerImageUrl }: FullBleedPromoProps) {
  const { width } = useWindowDimensions();
  const hasHeading = Boolean(heading?.text && heading.colour);
  return (
    <Box
      testID="full-bleed-promo"
      overflow="hidden"
      justifyContent="flex-end"
      alignItems="center"
      style={[aboveArc, { minHeight: width / ASPECT_RATIO }]}
    >
      <Image
        source={{ uri: backgroundImageUrl, width: IMAGE_SIZES.large3x }}
        placeholder={{ preset: 'generic' }}
        accessibilityHint="Full bleed promo background image"
        accessibilityLabel="Full bleed promotional banner image"
        accessibilityIgnoresInvertColors
        style={StyleSheet.absoluteFill}
      />
      {hasHeading && isColorLight(heading?.colour) && (
        <LinearGradient colors={['transparent', 'rgba(0,0,0,0.5)']} style={StyleSheet.absoluteFill} />
      )}
      {partnerImageUrl && (
        <Box borderRadius={12} overflow="hidden" backgroundColor="white" marginBottom={heading?.text ? 's0' : 's2'}>
          <Image
            testID="full-bleed-promo-partner-image"
            source={{ uri: partnerImageUrl, width: IMAGE_SIZES.small3x }}
            placeholder={{ preset: 'generic' }}
            contentFit="contain"
            accessibilityHint="Partner logo"
            accessibilityLabel="Partner logo"
            style={{ width: 64, height: 64 }}
          />
        </Box>
      )}
      {hasHeading && (
        <Text
          testID="full-bleed-promo-heading"
          variant="heavy"
          textAlign="center"
          marginTop="s4"
          maxWidth={600}
          numberOfLines={3}
          ellipsizeMode="tail"
          style={{ color: heading?.colour }}
        >
          {heading?.text}
        </Text>
      )}
    </Box>
  );
}

/** A picture from edge to edge that leads somewhere. */
function FullBleedPromoSection({
  targetUrl,
  onPress,
  onOpen,
  ...promo
}: FullBleedPromoSectionProps & SectionHost<undefined, undefined>) {
  function open() {
    const href = calculateHref(targetUrl);
    if (!href) return;
    onPress?.({ type: 'content', item: undefined });
    onOpen(href);
  }

  return (
    <Button onPress={open}>
      <FullBleedPromo {...promo} />
    </Button>
  );
}

export const fullBleedPromo: SectionKind<FullBleedPromoSectionProps, undefined, undefined> = {
  blocks: [
    readBlock(
      z.object({
        blockType: z.literal('fullbleed-promo'),
        heading: z.object({ text: maybeWords, colour }).nullish(),
        targetUrl: z.string(),
        backgroundImageUrl: z.string(),
        partnerImageUrl: maybeWords,
      }),
      ({ heading, targetUrl, backgroundImageUrl, partnerImageUrl }) => ({
        props: { heading: heading ?? undefined, targetUrl, backgroundImageUrl, partnerImageUrl },
        isTargetUrlPerkUrl: isPerkUrl(targetUrl),
      }),
    ),
  ],
  Section: FullBleedPromoSection,
  isEdgeToEdge: true,
  reports({ props: { heading, targetUrl }, isTargetUrlPerkUrl }) {
    const promo = {
      contentName: heading?.text ?? targetUrl,
      placement: 'fullbleed-promo',
      contentType: isTargetUrlPerkUrl ? 'perk' : 'announcement',
      shoppable: isTargetUrlPerkUrl ? 'shoppable' : 'non-shoppable',
    };
    return { sectionSeen: promo, pressed: () => ({ ...promo, linkDestination: targetUrl }) };
  },
};
