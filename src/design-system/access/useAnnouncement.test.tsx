import { Stack, router } from 'expo-router';
import { act, renderRouter } from 'expo-router/testing-library';
import { useState } from 'react';
import { AccessibilityInfo } from 'react-native';

import { useAnnouncement } from './useAnnouncement';

const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');

it('says what is new on the page in sight, and nothing of a page that was left', () => {
  let setNews = (_news: string) => {};
  function Page() {
    const [news, set] = useState('Loading');
    setNews = set;
    useAnnouncement(news);
    return null;
  }
  renderRouter({ _layout: () => <Stack />, index: Page, next: () => null });
  act(() => setNews('Here it is'));
  act(() => router.push('/next' as '/'));
  act(() => setNews('Too late'));
  expect(announce.mock.calls).toEqual([['Loading'], ['Here it is']]);
});
