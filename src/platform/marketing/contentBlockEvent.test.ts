import { contentBlockEvent } from './contentBlockEvent';
import type { ContentBlockEvent } from './types';

/** As the phone's side tells of it. */
const block = { id: 'cb-1', name: 'Spring banner', content_type: 'html' };
const personal = { ...block, personalizedData: { has_tracking_consent: true, variant_id: 2, content_type: 'native' } };
const ours = { kind: 'shown', placeholderId: 'home_block', contentBlock: block } as const;

it.each<[string, ContentBlockEvent, object]>([
  ['seen', ours, { action: 'show', interaction: false, placeholder: 'home_block', banner_id: 'cb-1' }],
  ['made for one member', { ...ours, contentBlock: personal }, { variant_id: 2, banner_type: 'native' }],
  [
    'pressed',
    { ...ours, kind: 'click', action: { type: 'deeplink', name: 'Go', url: 'quorvex://saved' } },
    { action: 'click', interaction: true, text: 'Go', link: 'quorvex://saved' },
  ],
  ['broken', { ...ours, kind: 'error', errorMessage: 'torn' }, { action: 'error', interaction: false, error: 'torn' }],
])('content that was %s', (_, event, expected) => expect(contentBlockEvent(event)).toMatchObject(expected));

it('isn’t counted where the member refused', () => {
  const contentBlock = { ...block, personalizedData: { has_tracking_consent: false } };
  expect(contentBlockEvent({ ...ours, contentBlock })).toBeUndefined();
});
