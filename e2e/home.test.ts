import type { Page } from 'playwright-core';

import { appForEachTest, signIn } from './app';

const app = appForEachTest({ consent: true });

/** Long enough for the whole tab: a list draws no more than what is in view. */
const openLongPhone = () => app.openPhone('/', { viewport: { width: 390, height: 7000 } });

/** The tab from top to bottom, on the phone: its known titles, and cards that never got their content. */
function readTab(known: string[]) {
  const find = (selector: string) =>
    Array.from(document.querySelectorAll<HTMLElement>(`[data-testid^="home-section-"] ${selector}`));
  const titles = find(':is(h1, [role=heading])')
    .sort((one, other) => one.getBoundingClientRect().top - other.getBoundingClientRect().top)
    .map((title) => title.innerText)
    .filter((title) => known.includes(title));
  const blankCards = find('[role=button]').filter((card) => !card.ariaLabel && !card.innerText.trim());
  return [...titles, ...blankCards.map(() => 'a blank card')];
}

async function expectTab(phone: Page, titles: string[]) {
  const isThere = phone.waitForFunction(
    `(${readTab})(${JSON.stringify(KNOWN)}).join() === ${JSON.stringify(titles.join())}`,
  );
  await isThere.catch(() => {}); // what is there instead says more
  expect(await phone.evaluate(readTab, KNOWN)).toEqual(titles);
}

/** One block of the document is broken, and one announces a campaign that is over. */
const editorsLayout = (recommended: string) => [
  ...['Giveaways', 'Food & drink', 'Spring savings', 'Long sunny days', 'Summer list'],
  ...['Discover offers', 'Your saved offers', recommended, 'Top ten', 'Featured'],
];

const CATEGORIES = ['Food & drink', 'Travel', 'Fashion'];

/** Sections with other titles may join these. "Winter" is the campaign that is over. */
const KNOWN = [...editorsLayout('Popular'), 'For you', ...CATEGORIES, 'Winter', ''];

it('shows what the editors laid out, to visitors and to members', async () => {
  const [visitor, member] = await Promise.all([openLongPhone(), openLongPhone()]);
  await visitor.getByTestId('explore-button').click();
  await signIn(member, 'ada');
  await Promise.all([expectTab(visitor, editorsLayout('Popular')), expectTab(member, editorsLayout('For you'))]);
});

it.each<[string, { visitor?: object; refused?: string[] }, string[]]>([
  ['a region without a layout of its own', { visitor: { regionCode: 'DE', cultureCode: 'de-DE' } }, CATEGORIES],
  ['no adverts and no layout', { refused: ['users/placements&answer=403', 'app-homescreens&answer=403'] }, CATEGORIES],
  [
    'feeds without offers',
    { refused: ['feeds/&answer=404'] },
    ['Giveaways', 'Spring savings', 'Long sunny days', 'Discover offers', 'Your saved offers', 'Top ten', 'Featured'],
  ],
])('has something to show with %s', async (_, { visitor = {}, refused = [] }, titles) => {
  await app.control('PATCH /state', { visitor });
  for (const match of refused) await app.control(`POST /fault?match=${match}&times=all`);
  const phone = await openLongPhone();
  await phone.getByTestId('explore-button').click();
  await expectTab(phone, titles);
});

it('opens the offer of a large card under a finger, and leaves it open', async () => {
  const phone = await app.openPhone('/', { reducedMotion: 'reduce' }); // or the card moves on
  await signIn(phone, 'ada');
  const card = phone.getByRole('button', { name: '20% off your next cup' });
  await card.waitFor();
  // A page that is known is there before the browser's click.
  await phone.goto('/partners/larkfield/view');
  await phone.getByTestId('benefit-card').first().waitFor();
  await phone.goto('/');
  await card.tap({ force: true }); // its headline lies above it
  await phone.getByTestId('benefit-code').waitFor();
});
