import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { IMAGES_BASE_URL } from '@/config';
import { happen } from '@/platform/stand-in';
import { openRoute } from '@/testing/openRoute';

import { IMAGE_SIZES, Image, type ImageProps } from '.';

const ours = `${IMAGES_BASE_URL}/a.jpg`;
const foreign = 'https://pictures.example/a.jpg';

const shown = (props: ImageProps) => {
  render(<Image testID="image" {...props} />);
  const { source, placeholder, recyclingKey } = screen.getByTestId('image').props;
  return { addresses: source?.map(({ uri }: { uri: string }) => uri), placeholder, recyclingKey };
};

test.each<[string, ImageProps['source'], string[], string]>([
  ['ours, without a width', { uri: ours }, [`${ours}?w=1200&format=webp`], `${ours}?w=1200&format=webp`],
  [
    'ours, with a query of its own',
    { uri: `${ours}?v=2`, width: IMAGE_SIZES.small3x },
    [`${ours}?v=2&w=256&format=webp`],
    `${ours}?v=2&w=256&format=webp`,
  ],
  ["somebody else's", { uri: foreign, width: 256 }, [foreign], foreign],
  [
    'a host that only begins like ours',
    { uri: `${IMAGES_BASE_URL}1/a.jpg` },
    [`${IMAGES_BASE_URL}1/a.jpg`],
    `${IMAGES_BASE_URL}1/a.jpg`,
  ],
  [
    'a list',
    [{ uri: ours, width: 640 }, { uri: foreign }],
    [`${ours}?w=640&format=webp`, foreign],
    `${ours}?w=640&format=webp`,
  ],
])('%s', (_, source, addresses, recyclingKey) => expect(shown({ source })).toMatchObject({ addresses, recyclingKey }));

test.each([
  ['none', undefined],
  ['an empty list', []],
])('%s draws no picture and needs no recycling', (_, source) =>
  expect(shown({ source, recyclingKey: 'a' }).recyclingKey).toBeUndefined(),
);

test.each([
  [{ preset: 'white' }, '00TSUA'],
  [{ blurhash: 'LEHLk' }, 'LEHLk'],
])('placeholder %j', (placeholder, blurhash) =>
  expect(JSON.stringify(shown({ placeholder: placeholder as ImageProps['placeholder'] }).placeholder)).toContain(
    blurhash,
  ),
);

test.each([
  ['the connection', () => onlineManager.setOnline(false), () => onlineManager.setOnline(true)],
  ['the app', () => happen('appstate', { state: 'background' }), () => happen('appstate', { state: 'active' })],
  ['its page', () => router.push('/elsewhere'), () => router.back()],
])('a picture that didn’t come is asked for again once %s is back', async (_, leave, comeBack) => {
  await openRoute({ brand: () => <Image testID="image" source={{ uri: foreign }} /> }, '/brand', {});
  const image = () => screen.getByTestId('image', { includeHiddenElements: true });
  const lost = image();
  fireEvent(lost, 'error', { nativeEvent: {} });
  act(leave);
  expect(image()).toBe(lost);
  expect(lost.props.source).toEqual([{ uri: foreign }]); // the error may have been another picture's
  act(comeBack);
  expect(image()).not.toBe(lost);
});
