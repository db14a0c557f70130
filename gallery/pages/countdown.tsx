import { useState } from 'react';

import { Countdown } from '@/cards';

import { Page, Sample } from '../Page';

const DAY = 24 * 3_600_000;

const spans = { 'one day': 1.4 * DAY, 'seven seconds': 7000, 'over 99 days': 100 * DAY + 5000, over: -DAY };

export default function Countdowns() {
  const [now] = useState(() => Date.now());
  return (
    <Page>
      {Object.entries(spans).map(([name, span]) => (
        <Sample key={name} name={name}>
          <Countdown endDate={new Date(now + span)} />
        </Sample>
      ))}
      <Sample name="unreadable date">
        <Countdown endDate="soon" />
      </Sample>
    </Page>
  );
}
