import { useState } from 'react';

import { GiveawaySection } from '@/sections';
import { type FeedItem, useMemberScopedGiveawayEntryStore } from '@/data';
import { SectionTitle } from '@/design-system';

import { offer } from '../offers';
import { Page, Sample } from '../Page';

const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString();

const giveaway = (number: number, displayName: string, endDate: string) =>
  offer(number, displayName, { type: 'competition', endDate });

const giveaways: FeedItem[] = [
  giveaway(1, 'Win a bicycle', inHours(90)),
  giveaway(2, 'Win two weeks by the sea with three friends, all meals and the train there and back', inHours(90)),
  giveaway(3, 'Win a year of coffee', inHours(-1)),
  giveaway(4, 'Win a desk', inHours(-1)),
  {},
];

export default function Giveaways() {
  useState(() => useMemberScopedGiveawayEntryStore.setState({ entries: ['benefit-2', 'benefit-3'] }));
  return (
    <Page>
      <Sample name="to enter, entered, ended, missed, loading">
        <GiveawaySection onOpen={() => {}} giveaways={giveaways} sectionHeader={<SectionTitle title="Giveaways" />} />
      </Sample>
      <Sample name="horizontal">
        <GiveawaySection onOpen={() => {}} giveaways={giveaways} cardOrientation="horizontal" />
      </Sample>
      <Sample name="horizontal, one">
        <GiveawaySection onOpen={() => {}} giveaways={giveaways.slice(1, 2)} cardOrientation="horizontal" />
      </Sample>
      <Sample name="none">
        <GiveawaySection onOpen={() => {}} giveaways={[]} />
      </Sample>
    </Page>
  );
}
