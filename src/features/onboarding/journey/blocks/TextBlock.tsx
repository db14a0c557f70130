import { Box, Text } from '@/design-system';

import type { JourneyScreen, TextRun } from '../document/journeyDocument';
import { Heading } from '../heading/Heading';

const LETTERS = {
  journeyImageScreen: { plain: 'sub_title', bold: 'sub_title_medium' },
  journeyQuestionScreen: { plain: 'body', bold: 'body_bold' },
} as const;

interface Props {
  text: TextRun[];
  screenType: JourneyScreen['blockType'];
}

const Subtitle = ({ text, screenType }: Props) => (
  <Text testID="subtitle" variant="sub_title" fontSize={16} color="black">
    {text.map((run, index) => (
      <Text key={index} variant={LETTERS[screenType][run.bold ? 'bold' : 'plain']} fontSize={16} color="black">
        {run.text}
      </Text>
    ))}
  </Text>
);

export const TextBlock = ({ type, ...text }: Props & { type: 'heading' | 'subtitle' }) => (
  <Box width="100%">{type === 'heading' ? <Heading text={text.text} /> : <Subtitle {...text} />}</Box>
);
