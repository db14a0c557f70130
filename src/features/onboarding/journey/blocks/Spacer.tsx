import { Box, type BoxProps } from '@/design-system';

import type { JourneyBlock, JourneyScreen } from '../document/journeyDocument';

type ScreenType = JourneyScreen['blockType'];

const MARGINS: Record<JourneyBlock['blockType'], Partial<Record<ScreenType, BoxProps>>> = {
  answers: { journeyQuestionScreen: { marginTop: 's8', marginBottom: 's4', paddingHorizontal: 's0' } },
  button: { journeyImageScreen: { marginTop: 's6' }, journeyQuestionScreen: { marginTop: 's4' } },
  heading: { journeyImageScreen: { marginBottom: 's4' }, journeyQuestionScreen: { marginBottom: 's2' } },
  subtitle: { journeyImageScreen: { marginBottom: 's4' }, journeyQuestionScreen: { marginBottom: 's2' } },
  stepper: { journeyQuestionScreen: { marginTop: 's4', marginBottom: 's5' } },
  'image-block': { journeyImageScreen: { paddingHorizontal: 's12' } },
  partnerlogosgrid: { journeyQuestionScreen: { marginTop: 's4' } },
};

interface Props extends BoxProps {
  blockType: JourneyBlock['blockType'];
  screenType: ScreenType;
}

/** The room around a block, by its kind and by that of its step. */
export const Spacer = ({ blockType, screenType, ...box }: Props) => (
  <Box width="100%" paddingHorizontal="s6" {...MARGINS[blockType][screenType]} {...box} />
);
