import { WEB_BASE_URL } from '@/config';

import { getScreenCategory, getScreenName } from './screenNames';

const category = { categoryId: 'c2', categoryName: 'Shoes' };

it.each([
  ['/', {}, 'Content Home Feed', 'home'],
  ['/partners/p1/view', { partnerId: 'p1' }, 'Content Partner - p1', 'partner'],
  ['/partners/p1/view', { partnerId: 'p1', partner: 'Larkfield' }, 'Content Partner - Larkfield', 'partner'],
  ['/categories/c2', category, 'Category - Shoes', 'category'],
  [
    '/categories/c2',
    { ...category, categoryParentId: 'c1', categoryParentName: 'Fashion' },
    'Category - Fashion - Shoes',
    'category',
  ],
  ['/categories/c2', {}, undefined, 'category'],
  ['/self-hosted/travel/rail', { selfHostedScreenName: 'Rail' }, 'Rail', 'self-hosted'],
  ['/my-quorvex/settings', {}, 'Settings', 'account'],
  [`/webview/${WEB_BASE_URL}/support`, {}, 'Help', 'account'],
  [`/webview/${WEB_BASE_URL}/support`.replace('://', ':/'), {}, 'Help', 'account'],
  [`/webview/${WEB_BASE_URL}/GB/en-GB/privacy-policy`, {}, 'Privacy Policy', 'account'],
  ['/landing', {}, 'Intro', 'intro'],
  ['Onboarding - Brands', {}, undefined, 'Onboarding'],
  ['/debug', {}, undefined, undefined],
])('%s with %j', (path, properties, name, inCategory) => {
  expect(getScreenName(path, properties)).toBe(name);
  expect(getScreenCategory(path)).toBe(inCategory);
});
