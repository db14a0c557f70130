import { useState } from 'react';

import { useOnSeen } from '@/design-system';
import { calculateHref } from '@/links';
import { Logger } from '@/logging';
import { useGetMemberAccount } from '@/member';
import { type ContentBlock, type ContentBlockAction, marketing } from '@/platform/marketing';
import { Exponea, track, useSystemStore } from '@/reporting';

import type { SectionHost } from '../section';

const CATEGORY = 'BloomreachContentBlock';

const describe = (placeholderId: string) => ({
  eventCategory: 'content',
  contentName: 'Bloomreach Content Block',
  contentType: 'bloomreach content',
  placement: placeholderId,
});

export interface ContentBlockProps {
  placeholderId: string;
}

/** A place that the marketing platform fills for each member. Without content it takes no room. */
export function BloomreachContentBlock({
  placeholderId,
  isVisible,
  onOpen,
}: ContentBlockProps & Pick<SectionHost<undefined>, 'isVisible' | 'onOpen'>) {
  const isConfigured = useSystemStore((state) => state.isExponeaConfigured);
  const { data: account } = useGetMemberAccount();
  // By its identifier: a list hands the same section on to other places. What a visitor has closed, or what wasn't there
  // for them, may be there for the member who signs in.
  const place = `${account?.id} ${placeholderId}`;
  const [hiddenPlace, setHiddenPlace] = useState<string>();
  const hide = () => setHiddenPlace(place);

  useOnSeen(isVisible, () => void track('content impression', describe(placeholderId)), placeholderId);

  const { ContentBlockPlaceholder } = marketing;
  const count = (kind: string, counting: Promise<void>) =>
    counting.catch((error: unknown) =>
      Logger.error(CATEGORY, `Failed to track content block ${kind} for ${placeholderId}`, error),
    );

  function open(block: ContentBlock, action: ContentBlockAction) {
    const { type, url } = action;
    Logger.info(CATEGORY, `Placeholder ID: ${placeholderId}, Action clicked: type=${type}, url=${url || 'none'}`);
    void count('click', Exponea.trackInAppContentBlockClick(placeholderId, block, action));
    void track('content interaction', { ...describe(placeholderId), linkDestination: url ?? '' });
    if (type === 'close' || !url) return hide();
    const href = calculateHref(url);
    if (href) onOpen(href);
  }

  function fail(block: ContentBlock | undefined, message: string) {
    if (block) void count('error', Exponea.trackInAppContentBlockError(placeholderId, block, message));
    Logger.error(CATEGORY, `Placeholder ID: ${placeholderId}, Error: ${message}`);
    hide();
  }

  if (!isConfigured || hiddenPlace === place) return null;
  return (
    <ContentBlockPlaceholder
      key={placeholderId}
      placeholderId={placeholderId}
      onShown={(block) => void count('shown', Exponea.trackInAppContentBlockShown(placeholderId, block))}
      onNoneFound={hide}
      onActionClicked={open}
      onCloseClicked={(block) => {
        void count('close', Exponea.trackInAppContentBlockClose(placeholderId, block));
        hide();
      }}
      onError={fail}
    />
  );
}
