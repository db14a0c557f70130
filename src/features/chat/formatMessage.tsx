import { Text } from '@/design-system';

const isBold = (piece: string) => piece.length >= 4 && piece.startsWith('**') && piece.endsWith('**');

/** An answer as it's read out. */
export const withoutFormat = (text: string) => text.replace(/\*\*(.*?)\*\*/g, '$1');

/** The runs of an answer: what stands between double asterisks is bold. */
export const formatMessage = (text: string) =>
  text.split(/(\*\*.*?\*\*)/).map((piece, place) =>
    isBold(piece) ? (
      <Text key={place} variant="heavy" fontSize={14} lineHeight={20}>
        {piece.slice(2, -2)}
      </Text>
    ) : (
      piece
    ),
  );
