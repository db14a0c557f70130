import { appForEachTest, arrive, signIn } from './app';

const app = appForEachTest({ consent: true, push: 'undetermined' }, { flags: 'off' });

it('newcomers say what they like on their way home, and a new start in between forgets nothing', async () => {
  await app.control('PATCH /state', { flags: { OnboardingFlow: true } });
  const phone = await app.openPhone();
  const press = async (name: string) => {
    await phone.waitForTimeout(500); // two presses at once count as one
    await phone.getByRole('button', { name, exact: true }).click();
  };
  await signIn(phone, 'kit');
  await phone.frameLocator('[data-testid=web-view]').getByRole('button', { name: 'I’m verified' }).click();
  await press('Start');
  await phone.getByRole('checkbox', { name: 'Food', exact: true }).click();
  await press('See all');
  await phone.getByText('14 brands').waitFor();
  await app.control('POST /fire/link', { url: '{www}/GB/en-GB/reset' });
  await phone.waitForURL(/\/webview\//);
  await phone.getByText('14 brands').waitFor({ state: 'detached' });
  await phone.goBack();
  await press('See all');
  await phone.locator('[inert] ~ * button[aria-label="Larkfield Coffee"]').click(); // the one in the sheet
  await press('Done');

  await phone.reload();
  await phone.getByRole('checkbox', { name: 'Food', checked: true }).waitFor();
  await press('Next');
  const refreshedHome = phone.waitForRequest(/app-homescreens/);
  await press('Turn on');
  await refreshedHome;
  await press('Finish');
  await arrive(phone, '/');
  const { members } = await app.control('GET /state');
  expect(members.kit.saved).toEqual([expect.objectContaining({ type: 'BRAND' })]);
  const told: { call: string }[] = await app.control('GET /log?kind=record&match=marketing');
  expect(told.map(({ call }) => call)).toEqual(
    expect.arrayContaining(['requestPushAuthorization', 'event onboarding-flow-user-preferences']),
  );
  await phone.reload();
  await phone.getByText('20% off all coffee').waitFor();
  await arrive(phone, '/');
});

it('nothing turns by itself for newcomers who want less motion', async () => {
  await app.control('PATCH /state', { flags: { placements: true } });
  const phone = await app.openPhone('/', { reducedMotion: 'reduce' });
  const line = phone.getByText('Hundreds of brands, unbeatable offers');
  await line.waitFor();
  const place = await line.boundingBox();
  await phone.waitForTimeout(4000);
  expect(await line.boundingBox()).toEqual(place);

  await phone.getByTestId('explore-button').click();
  const promos = phone.getByTestId('home-section-promo-0');
  await promos.getByRole('img').first().waitFor();
  await phone.waitForTimeout(5000);
  const hasTurned = (section: Element) =>
    Array.from(section.querySelectorAll('*')).some(({ scrollLeft }) => scrollLeft > 0);
  expect(await promos.evaluate(hasTurned)).toBe(false);
});
