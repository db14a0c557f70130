import { ScrollView } from 'react-native';

import { Box, type BoxProps, theme } from '../theme';

export type CentredPageProps = Omit<BoxProps, 'backgroundColor'> & {
  backgroundColor?: 'background_default' | 'background_secondary';
};

/** A few words and buttons in the middle of the screen. On a small one, or in large letters, they scroll. */
export const CentredPage = ({ backgroundColor = 'background_secondary', style, ...content }: CentredPageProps) => (
  <ScrollView
    style={[{ backgroundColor: theme.colors[backgroundColor] }, style]}
    contentContainerStyle={{ flexGrow: 1, justifyContent: 'center' }}
  >
    <Box {...content} />
  </ScrollView>
);
