import { appForEachTest, arrive, signIn } from './app';

const app = appForEachTest({ consent: true, push: 'denied' }, { flags: 'off' });

it('leads from each row of the account tab to its page, and out at its end', async () => {
  const phone = await app.openPhone();
  const press = (name: string) => phone.getByRole('button', { name, exact: true }).click();
  const page = phone.getByTestId('web-view');
  /** The web page behind each row, seen and closed again. */
  async function pagesBehind(rows: string[]) {
    const pages: Record<string, string> = {};
    for (const row of rows) {
      await press(row);
      pages[row] = new URL((await page.getAttribute('src')) ?? '').pathname;
      await phone.goBack();
      await page.waitFor({ state: 'detached' });
    }
    return pages;
  }

  await signIn(phone, 'ada');
  await arrive(phone, '/');
  await phone.getByRole('tab', { name: 'My iD' }).click();
  expect(await pagesBehind(['Account details', 'Help'])).toEqual({
    'Account details': '/account/settings',
    Help: '/support',
  });
  await press('Legal');
  expect(await pagesBehind(['Terms of service', 'Privacy policy', 'Cookie policy', 'Accessibility'])).toEqual({
    'Terms of service': '/GB/en-GB/terms-of-service',
    'Privacy policy': '/GB/en-GB/privacy-policy',
    'Cookie policy': '/GB/en-GB/cookie-policy',
    Accessibility: '/GB/en-GB/accessibility',
  });
  await phone.goBack();
  await press('Settings');
  expect(await pagesBehind(['Connected apps', 'Internet ads', 'Delete account'])).toEqual({
    'Connected apps': '/account/oauth/manage-grants',
    'Internet ads': '/account/settings/notifications',
    'Delete account': '/support/my-account/delete-account',
  });

  await phone.goBack();
  // What comes under the finger meanwhile isn't meant.
  await phone.getByRole('button', { name: 'Log out', exact: true }).dblclick();
  const details = phone.getByRole('button', { name: 'Account details', exact: true });
  await details.waitFor({ state: 'detached' });
  const invitation = await phone.getByText('Unlock Quorvex').boundingBox();
  expect(invitation?.y).toBeGreaterThan(0); // in sight, though "Log out" lies at the page's end
  await phone.reload();
  await phone.getByRole('button', { name: 'Settings', exact: true }).waitFor();
  expect(await details.isVisible()).toBe(false);
});

it('the tab leads back to its own page from a screen that an address opened', async () => {
  const phone = await app.openPhone();
  await signIn(phone, 'ada');
  await arrive(phone, '/');
  await phone.goto('/my-quorvex/settings');
  await phone.getByRole('tab', { name: 'My iD' }).click();
  await arrive(phone, '/my-quorvex');
});
