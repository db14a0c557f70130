import { useState } from 'react';

import { Box } from '@/design-system';

import { BrandLogoFan } from '../brands/BrandLogoFan';
import { useBrands } from '../brands/useBrands';

const FAN_SIZE = 3;
/** How many brands are looked up at a time. */
const WINDOW = 5;

const lean = (rotate: string, translateY: number) => ({ transform: [{ rotate }, { translateY }] });

/** How the logos lie, by their number; each covers the end of the one before. */
const FANS = [
  { overlap: 0, leans: [] },
  { overlap: 0, leans: [lean('0deg', 0)] },
  { overlap: 26, leans: [lean('-15deg', -2), lean('15deg', -2)] },
  { overlap: 14, leans: [lean('-15deg', 8), lean('0deg', -10), lean('15deg', 8)] },
];

/** The first brands that exist, as a fan of logos. */
export function BrandLogoDeck({ partnerIds }: { partnerIds: string[] }) {
  const [end, setEnd] = useState(WINDOW);
  const { brands, isLoading } = useBrands(partnerIds.slice(0, end));
  const logos = brands.filter(({ partner }) => partner).slice(0, FAN_SIZE);
  if (!isLoading && logos.length < FAN_SIZE && end < partnerIds.length) setEnd(end + WINDOW);

  const { overlap = 0, leans = [] } = FANS[logos.length] ?? {};
  return (
    <Box width={146} flexDirection="row" justifyContent="center">
      {logos.map(({ id }, index) => (
        <BrandLogoFan
          key={id}
          partnerId={id}
          style={[leans[index], { marginStart: index > 0 ? -overlap : 0, zIndex: index === 1 ? 1 : 0 }]}
        />
      ))}
    </Box>
  );
}
