import { useState } from 'react';
import type { NativeSyntheticEvent } from 'react-native';
import RNInAppContentBlocksPlaceholder from 'react-native-exponea-sdk/lib/RNInAppContentBlocksPlaceholder';

import type { ContentBlock, ContentBlockAction, ContentBlockPlaceholderProps } from './types';

/** What Android says, which isn't what the package's own component expects: records come as JSON texts. */
interface AndroidEvent {
  eventType: string;
  contentBlock?: string | null;
  action?: string | null;
  errorMessage?: string | null;
}

const parse = <Parsed,>(text: string | null | undefined) => JSON.parse(text ?? 'null') as Parsed | null;

/** Types come in capitals. */
function readAction(text: AndroidEvent['action']): ContentBlockAction {
  const { type, name, url } = parse<ContentBlockAction>(text) ?? {};
  return { type: type?.toLowerCase(), name, url };
}

/** The platform's own drawing of a content block, as high as its content. */
export function ContentBlockPlaceholder(props: ContentBlockPlaceholderProps) {
  const [size, setSize] = useState<{ width: number; height: number }>();

  function tell({ eventType, contentBlock, action, errorMessage }: AndroidEvent) {
    const block = parse<ContentBlock>(contentBlock);
    switch (eventType) {
      case 'onMessageShown':
        return props.onShown(block ?? {});
      case 'onNoMessageFound':
        return props.onNoneFound();
      case 'onActionClicked':
        return props.onActionClicked(block ?? {}, readAction(action));
      case 'onCloseClicked':
        return props.onCloseClicked(block ?? {});
      case 'onError':
        return props.onError(block ?? undefined, errorMessage ?? '');
    }
  }

  return (
    <RNInAppContentBlocksPlaceholder
      placeholderId={props.placeholderId}
      overrideDefaultBehavior
      style={size}
      onDimensChanged={({ nativeEvent: { width, height } }) => setSize({ width, height })}
      onInAppContentBlockEvent={({ nativeEvent }: NativeSyntheticEvent<object>) => tell(nativeEvent as AndroidEvent)}
    />
  );
}
