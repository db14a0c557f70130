import { FadeIn } from 'react-native-reanimated';

import { AnimatedBox } from '@/design-system';

import { Answers } from '../answers/Answers';
import { BrandGridView } from '../brands/BrandGridView';
import type { JourneyBlock, JourneyScreen } from '../document/journeyDocument';
import { ButtonBlock, type ButtonBlockProps } from './ButtonBlock';
import { ImageBlock } from './ImageBlock';
import { Spacer } from './Spacer';
import { TextBlock } from './TextBlock';

/** Room for one opened answer, when the page has to scroll. */
const LEAST_ANSWERS_HEIGHT = 240;

/** Takes the room that the other blocks leave, however much is in it. */
const fillPage = { flexGrow: 1, flexBasis: 0 };

const fade = FadeIn.duration(300);
const fadeAfterPage = FadeIn.delay(50).duration(300);

interface Props extends Pick<ButtonBlockProps, 'handleButtonAction'> {
  block: JourneyBlock;
  screenType: JourneyScreen['blockType'];
}

export function CMSBlockRenderer({ block, screenType, handleButtonAction }: Props) {
  const place = { blockType: block.blockType, screenType };
  switch (block.blockType) {
    case 'stepper':
      return null; // belongs to the journey as a whole, which draws it
    case 'heading':
    case 'subtitle':
      return (
        <Spacer {...place}>
          <AnimatedBox entering={fadeAfterPage}>
            <TextBlock type={block.blockType} text={block.text} screenType={screenType} />
          </AnimatedBox>
        </Spacer>
      );
    case 'image-block':
      return (
        <Spacer {...place} {...fillPage}>
          <ImageBlock {...block.content} />
        </Spacer>
      );
    case 'partnerlogosgrid':
      return (
        <AnimatedBox entering={fade} {...fillPage} alignItems="center" justifyContent="center">
          <BrandGridView>
            <Spacer blockType="image-block" screenType={screenType} flex={1} paddingTop="s10">
              <ImageBlock {...block.content} />
            </Spacer>
          </BrandGridView>
        </AnimatedBox>
      );
    case 'answers':
      return (
        <Spacer {...place} {...fillPage} minHeight={LEAST_ANSWERS_HEIGHT}>
          <AnimatedBox entering={fadeAfterPage} flex={1}>
            <Answers answers={block.answers} />
          </AnimatedBox>
        </Spacer>
      );
    case 'button':
      return (
        <Spacer {...place}>
          <ButtonBlock {...block} handleButtonAction={handleButtonAction} />
        </Spacer>
      );
  }
}
