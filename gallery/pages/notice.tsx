import { ScrollView } from 'react-native';

import { Button, Notice, UnreachableNotice } from '@/design-system';

import { Sample } from '../Page';

export default function Notices() {
  return (
    <ScrollView>
      <Sample name="nothing here">
        <Notice title="There are no offers" text="Check back soon">
          <Button variant="secondary_filled" paddingHorizontal="s8">
            Back
          </Button>
        </Notice>
      </Sample>
      <Sample name="nothing to be had">
        <UnreachableNotice onRetry={() => undefined} />
      </Sample>
    </ScrollView>
  );
}
