import { useState } from 'react';

import { LeaderboardList, LeaderboardRail } from '@/cards';
import { Box, Text, theme } from '@/design-system';

import { offer } from '../offers';
import { Page, Sample } from '../Page';

const names = [
  '20% off everything',
  'Two teas for the price of one',
  'Free delivery, free returns and a tote bag with every order above twenty-five pounds, all year round',
  'Half price on Fridays',
  'A month for free',
];

const items = names.map((name, position) => ({ data: offer(position, name) }));

export default function Leaderboards() {
  const [pressed, setPressed] = useState<number>();
  const note = ({ index }: { index: number }) => setPressed(index + 1);
  return (
    <Page>
      <Text testID="pressed">Pressed: {pressed}</Text>
      <Sample name="LeaderboardList">
        <Box borderRadius={8} overflow="hidden" style={{ boxShadow: theme.elevations[2] }}>
          <LeaderboardList data={items} scrollEnabled={false} onPress={note} />
        </Box>
      </Sample>
      <Sample name="LeaderboardRail">
        <LeaderboardRail data={items} onPress={note} />
      </Sample>
      <Sample name="LeaderboardRail, empty">
        <LeaderboardRail data={[]} />
      </Sample>
    </Page>
  );
}
