import { Picker } from '@react-native-picker/picker';
import { useState } from 'react';

import { type PayloadListResponse, useGetPayloadCMS } from '@/data';
import { useCampaignRedirectOverrideStore } from '@/navigation';

interface CampaignPage {
  name: string;
  /** What editors call it. */
  internalName?: string;
}

/** Stands for no campaign; a picker takes texts only. */
const NONE = '';

const selectPages = ({ docs }: PayloadListResponse<CampaignPage>) => docs;

/** The choice counts when the picker closes: it may open the campaign at once. */
export function DebugCampaignOverride() {
  const { overriddenCampaignName = NONE, setOverriddenCampaignName } = useCampaignRedirectOverrideStore();
  const [picked, setPicked] = useState(overriddenCampaignName);
  const { data: pages = [] } = useGetPayloadCMS({ collectionSlug: 'campaignPages', select: selectPages });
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
      {pages.map(({ name, internalName = name }) => (
        <Picker.Item key={name} label={internalName} value={name} />
      ))}
    </Picker>
  );
}
