import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { onHappening, standInState } from '@/platform/stand-in';

import type { ContentBlock, ContentBlockAction, ContentBlockPlaceholderProps } from './types';

interface Happening {
  placeholderId: string;
  event: 'shown' | 'none' | 'click' | 'close' | 'error';
  contentBlock?: ContentBlock;
  action?: ContentBlockAction;
  errorMessage?: string;
}

/** A plain box in place of the platform's content, with a button for each thing that can happen to it. */
export function ContentBlockPlaceholder({ placeholderId, ...told }: ContentBlockPlaceholderProps) {
  const [block, setBlock] = useState<ContentBlock & { action?: ContentBlockAction }>();

  const tell = useEffectEvent(
    ({ event, contentBlock: given, action = {}, errorMessage = '' }: Omit<Happening, 'placeholderId'>) => {
      const contentBlock = given ?? {};
      if (event === 'shown') {
        setBlock({ ...contentBlock, action });
        told.onShown(contentBlock);
      }
      if (event === 'none') told.onNoneFound();
      if (event === 'click') told.onActionClicked(contentBlock, action);
      if (event === 'close') told.onCloseClicked(contentBlock);
      if (event === 'error') told.onError(given, errorMessage);
    },
  );

  useEffect(() => {
    let isGone = false;
    void standInState().then(({ device }) => {
      const found = device.marketing.blocks[placeholderId] as
        (ContentBlock & { action?: ContentBlockAction }) | undefined;
      if (isGone) return;
      if (!found) return tell({ event: 'none' });
      const { action, ...contentBlock } = found;
      tell({ event: 'shown', contentBlock, action });
    });
    const stop = onHappening('block', (body) => {
      const happening = body as Happening;
      if (happening.placeholderId === placeholderId) tell(happening);
    });
    return () => {
      isGone = true;
      stop();
    };
  }, [placeholderId]);

  if (!block) return null;
  const { action, ...contentBlock } = block;
  return (
    <View style={styles.box} testID={`content-block-${placeholderId}`}>
      <Text style={styles.name}>{block.name ?? block.id}</Text>
      <View style={styles.buttons}>
        <Pressable role="button" onPress={() => told.onActionClicked(contentBlock, action ?? {})}>
          <Text style={styles.button}>{action?.name ?? 'Open'}</Text>
        </Pressable>
        <Pressable role="button" onPress={() => told.onCloseClicked(contentBlock)}>
          <Text style={styles.button}>Close</Text>
        </Pressable>
        <Pressable role="button" onPress={() => told.onError(contentBlock, 'The content could not be drawn')}>
          <Text style={styles.button}>Fail</Text>
        </Pressable>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { margin: 16, padding: 16, gap: 12, borderRadius: 8, backgroundColor: '#EEF2FF' },
  name: { fontSize: 16 },
  buttons: { flexDirection: 'row', gap: 24 },
  button: { fontSize: 16, color: '#1343DE', textDecorationLine: 'underline' },
});
