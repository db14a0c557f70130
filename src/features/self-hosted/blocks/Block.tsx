import { Arc, Box, IMAGE_SIZES, Image, ImageWithBottomArc, Text } from '@/design-system';
import { ApplePayButton } from '@/features/wallet';

import type { SelfHostedBlock } from '../page/selfHostedPage';
import { ButtonBlock } from './ButtonBlock';
import { RichText } from './RichText';

interface Props {
  block: SelfHostedBlock;
  /** Colour of the page, into which pictures and sections end. */
  arcFill: string;
  /** What lies behind the block, if editors chose it. */
  ground?: string;
  onLaunchApplePay: () => void;
  onPressButton: (action?: string, link?: string) => void;
}

const picture = (uri?: string) => uri && { uri, width: IMAGE_SIZES.large3x };

/** One piece of a self-hosted page. */
export function Block({ block, ...page }: Props) {
  const { arcFill, ground, onLaunchApplePay, onPressButton } = page;
  switch (block.blockType) {
    case 'apple-pay-button':
      return (
        <Box paddingHorizontal="s4">
          <ApplePayButton onPress={onLaunchApplePay} />
        </Box>
      );
    case 'button':
      return (
        <ButtonBlock {...block} ground={ground} handleButtonAction={(action) => onPressButton(action, block.link)} />
      );
    case 'curved-image-block':
      return <ImageWithBottomArc imageSource={picture(block.url) || undefined} arc={{ fill: arcFill }} />;
    case 'rich-text':
      return (
        <Box paddingHorizontal="s4">
          <RichText color={block.color} variant={block.variant}>
            {block.content}
          </RichText>
        </Box>
      );
    case 'text':
      return (
        <Text variant={block.variant} paddingHorizontal="s4" style={{ color: block.color }}>
          {block.content}
        </Text>
      );
    case 'image-block':
      return (
        <Image
          source={picture(block.url) || undefined}
          placeholder={{ preset: 'generic' }}
          contentFit="contain"
          alt={block.alt}
          style={{ width: block.width, maxWidth: '100%', height: block.height, alignSelf: 'center' }}
        />
      );
    case 'spacer':
      return <Box height={block.height} />;
    case 'arc-section':
      return (
        <Box style={{ backgroundColor: block.backgroundColour }}>
          <Box gap="s4" paddingVertical="s4">
            {block.contentBlocks.map((child, index) => (
              <Block
                key={`${child.blockType}-${index}`}
                {...page}
                block={child}
                ground={block.backgroundColour ?? ground}
              />
            ))}
          </Box>
          <Arc fill={arcFill} />
        </Box>
      );
  }
}
