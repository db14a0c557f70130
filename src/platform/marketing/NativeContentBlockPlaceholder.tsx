import InAppContentBlocksPlaceholder from 'react-native-exponea-sdk/lib/InAppContentBlocksPlaceholder';

import type { ContentBlock, ContentBlockPlaceholderProps } from './types';

const asOwn = (block: unknown) => block as ContentBlock;

export function ContentBlockPlaceholder(props: ContentBlockPlaceholderProps) {
  const { placeholderId, onShown, onNoneFound, onActionClicked, onCloseClicked, onError } = props;
  return (
    <InAppContentBlocksPlaceholder
      placeholderId={placeholderId}
      overrideDefaultBehavior
      onMessageShown={(_, block) => onShown(asOwn(block))}
      onNoMessageFound={onNoneFound}
      onActionClicked={(_, block, action) => onActionClicked(asOwn(block), action)}
      onCloseClicked={(_, block) => onCloseClicked(asOwn(block))}
      onError={(_, block, message) => onError(block && asOwn(block), message)}
    />
  );
}
