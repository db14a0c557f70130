import { Picker } from '@react-native-picker/picker';
import { useState } from 'react';
import { z } from 'zod';

import { type PayloadListResponse, listOfGood, useGetPayloadCMS } from '@/data';
import { useCampaignRedirectOverrideStore } from '@/navigation';

/** Editors know it by its internal name. */
const PageSchema = z.object({ name: z.string(), internalName: z.string().nullish() }).describe('campaign page');
const PagesSchema = listOfGood(PageSchema);

/** Stands for no campaign; a picker takes texts only. */
const NONE = '';

const readPages = ({ docs }: PayloadListResponse) => PagesSchema.parse(docs);

/** The choice counts when the picker closes: it may open the campaign at once. */
export function DebugCampaignOverride() {
  const { overriddenCampaignName = NONE, setOverriddenCampaignName } = useCampaignRedirectOverrideStore();
  const [picked, setPicked] = useState(overriddenCampaignName);
  const { data: pages = [] } = useGetPayloadCMS({ collectionSlug: 'campaignPages', select: readPages });
  const title = 'Campaign redirect override';
  return (
    <Picker
      selectedValue={picked}
      onValueChange={setPicked}
      onBlur={() => setOverriddenCampaignName(picked || undefined)}
      prompt={title}
      accessibilityLabel={title}
      style={{ minHeight: 48 }}
    >
      <Picker.Item label="(none)" value={NONE} />
      {pages.map(({ name, internalName }) => (
        <Picker.Item key={name} label={internalName ?? name} value={name} />
      ))}
    </Picker>
  );
}
