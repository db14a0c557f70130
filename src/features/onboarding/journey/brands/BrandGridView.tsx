import type { ReactNode } from 'react';

import { useSavedBrandsStore } from '@/data';
import { Box } from '@/design-system';

import { BrandLogoFan } from './BrandLogoFan';

const SIZES = { large: 136, medium: 100, small: 76, xSmall: 72 };

interface Arrangement {
  size: keyof typeof SIZES;
  /** Logos in each row or column. */
  lines: number[];
  areColumns?: boolean;
}

/** By the number of logos. */
const ARRANGEMENTS: Arrangement[] = [
  { size: 'large', lines: [] },
  { size: 'large', lines: [1] },
  { size: 'medium', lines: [2] },
  { size: 'small', lines: [2, 1] },
  { size: 'small', lines: [2, 2] },
  { size: 'xSmall', lines: [3, 2] },
  { size: 'xSmall', lines: [3, 3] },
  { size: 'xSmall', lines: [2, 3, 2], areColumns: true },
  { size: 'small', lines: [3, 3, 2] },
  { size: 'small', lines: [3, 3, 3] },
];

/** The brands saved on this device, or else its children. */
export function BrandGridView({ children }: { children: ReactNode }) {
  const ids = useSavedBrandsStore((state) => state.brands).map(({ id }) => id);
  const arrangement = ARRANGEMENTS[ids.length] ?? ARRANGEMENTS.at(-1);
  if (ids.length === 0 || !arrangement) return children;

  const { size, lines, areColumns } = arrangement;
  const [across, along] = areColumns ? (['row', 'column'] as const) : (['column', 'row'] as const);
  const rest = [...ids];
  return (
    <Box flexDirection={across} alignItems="center" justifyContent="center" gap="s4">
      {lines.map((length, line) => (
        <Box key={line} flexDirection={along} alignItems="center" justifyContent="center" gap="s4">
          {rest.splice(0, length).map((id) => (
            <BrandLogoFan key={id} partnerId={id} size={SIZES[size]} />
          ))}
        </Box>
      ))}
    </Box>
  );
}
