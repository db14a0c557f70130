import { router } from 'expo-router';
import { type PropsWithChildren, useState } from 'react';
import { ScrollView } from 'react-native';

import { Box, Text } from '@/design-system';
import { calculateHref, openOutside } from '@/links';
import { type ContentBlockAction, type ContentBlockPlaceholderProps, marketing } from '@/platform/marketing';
import { Exponea, quietly, useSystemStore } from '@/reporting';

const PLACEHOLDER_ID = 'app-placeholder-test';
const MOST_LINES = 20;

const count = (call: () => Promise<void>) => void quietly('BloomreachContentBlockScreen', call);

function open({ type, url }: ContentBlockAction) {
  if (type === 'close' || !url) return;
  const href = type === 'deeplink' && calculateHref(url);
  if (href) router.push(href);
  else openOutside(url);
}

/** Counts and follows what happens in the place for content, and says each time what it was. */
const listeners = (log: (event: string) => void): Omit<ContentBlockPlaceholderProps, 'placeholderId'> => ({
  onShown(block) {
    count(() => Exponea.trackInAppContentBlockShown(PLACEHOLDER_ID, block));
    log(`Message shown: ${block.name || block.id || PLACEHOLDER_ID}`);
  },
  onNoneFound: () => log(`No content available for placeholder: ${PLACEHOLDER_ID}`),
  onActionClicked(block, action) {
    count(() => Exponea.trackInAppContentBlockClick(PLACEHOLDER_ID, block, action));
    log(`Action clicked: type=${action.type || 'none'}, url=${action.url || 'none'}`);
    open(action);
  },
  onCloseClicked(block) {
    count(() => Exponea.trackInAppContentBlockClose(PLACEHOLDER_ID, block));
    log(`Content block closed: ${block.name || block.id || ''}`);
  },
  onError(block, message) {
    if (block) count(() => Exponea.trackInAppContentBlockError(PLACEHOLDER_ID, block, message));
    log(`Error: ${message}`);
  },
});

const Panel = ({ children }: PropsWithChildren) => (
  <Box padding="s4" gap="s2" borderRadius={8} backgroundColor="background_alt">
    {children}
  </Box>
);

/** Tries out content that the marketing platform draws inside the app. */
export function BloomreachContentBlockScreen() {
  const isConfigured = useSystemStore((state) => state.isExponeaConfigured);
  const [lines, setLines] = useState<string[]>([]);

  const log = (event: string) =>
    setLines((before) => [`[${new Date().toLocaleTimeString()}] ${event}`, ...before].slice(0, MOST_LINES));

  return (
    <ScrollView>
      <Box variant="constrainMaxWidth" gap="s4" paddingVertical="s4">
        <Text variant="sub_title_medium" accessibilityRole="header">
          Bloomreach Content Blocks
        </Text>
        <Text variant="body" color="secondary">
          Placeholder ID: {PLACEHOLDER_ID}
        </Text>
        {isConfigured ? (
          <Box gap="s2">
            <Text variant="body_semibold">Content Block</Text>
            <marketing.ContentBlockPlaceholder placeholderId={PLACEHOLDER_ID} {...listeners(log)} />
          </Box>
        ) : (
          <Panel>
            <Text variant="body_bold">Exponea Not Configured</Text>
            <Text variant="body_secondary">The Exponea SDK has not been configured.</Text>
          </Panel>
        )}
        <Text variant="body_semibold">Event Log</Text>
        <Panel>
          {(lines.length ? lines : ['No events yet. Waiting for content block callbacks...']).map((line, place) => (
            <Text key={place} variant="body" color="secondary">
              {line}
            </Text>
          ))}
        </Panel>
      </Box>
    </ScrollView>
  );
}
