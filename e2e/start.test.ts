import type { Page } from 'playwright-core';

import { appForEachTest, arrive, signIn } from './app';

interface LogEntry {
  what: string;
  mistake: string | null;
  headers: Record<string, string>;
}

const LANDING = '/landing?action=fresh-install';

const app = appForEachTest({ consent: true });

const readLog = (match: string): Promise<LogEntry[]> => app.control(`GET /log?kind=request&match=${match}`);
const cutServices = () => app.control('POST /fault?match=*&answer=cut&times=all');

/** From the next page on, the window knows what the splash screen revealed: nobody should see that change. */
const noteFirstSight = (phone: Page) =>
  phone.addInitScript(() => {
    const look = () => {
      const lowest = Math.max(
        ...Array.from(
          document.querySelectorAll('[data-testid^="home-section-"]'),
          (section) => section.getBoundingClientRect().bottom,
        ),
      );
      const heart = document.querySelector('[data-testid="save-button"]');
      const dialog = document.querySelector('[role="dialog"]');
      return {
        path: window.location.pathname,
        isHomeFull: lowest > window.innerHeight - 80,
        firstHeart: heart?.getAttribute('aria-label'),
        dialogOpacity: dialog && getComputedStyle(dialog).opacity,
      };
    };
    let wasCovered = false;
    new MutationObserver((_, observer) => {
      const isCovered = document.getElementById('splash') !== null;
      if (wasCovered && !isCovered) {
        observer.disconnect();
        Object.assign(window, { firstSight: look() });
      }
      wasCovered = isCovered;
    }).observe(document, { childList: true, subtree: true });
  });

const firstSight = (phone: Page) =>
  phone.waitForFunction(() => (window as { firstSight?: object }).firstSight).then((sight) => sight.jsonValue());

/** The member's tokens have run out since the last start. */
const ageTokens = (phone: Page, refreshToken?: string) =>
  phone.evaluate((newRefreshToken) => {
    const change = (name: string, edit: (kept: any) => void) => {
      const kept = JSON.parse(localStorage.getItem(`protected/${name}`) ?? '');
      edit(kept);
      localStorage.setItem(`protected/${name}`, JSON.stringify(kept));
    };
    change('useAuth0Store-storage', ({ state }) => (state.exp = 1));
    change('identity-provider/member', (credentials) => {
      credentials.expiresAt = 1;
      credentials.refreshToken = newRefreshToken ?? credentials.refreshToken;
    });
  }, refreshToken);

function subjectOf(authorization = '') {
  const [, payload = ''] = authorization.split('.');
  return JSON.parse(Buffer.from(payload, 'base64url').toString() || '{}').sub;
}

it('greets newcomers, signs them in, and knows them from then on, with or without the services', async () => {
  const phone = await app.openPhone();
  await arrive(phone, LANDING);
  await signIn(phone, 'ada');
  await arrive(phone, '/');

  await app.control('DELETE /log');
  // However fresh it is: the app may have been closed while the member changed it.
  const asked = phone.waitForRequest(/account\/member/);
  await phone.reload();
  await phone.getByTestId('splash').waitFor({ state: 'detached' });
  expect(subjectOf((await asked).headers().authorization)).toBe('auth0|ada');
  expect((await readLog('')).filter(({ mistake }) => mistake)).toEqual([]);

  await cutServices();
  await phone.reload();
  await phone.getByTestId('splash').waitFor({ state: 'detached' });
  await arrive(phone, '/');
});

it('shows nothing that changes at once when the splash screen leaves, whatever has become of the tokens', async () => {
  const phone = await app.openPhone('/', { viewport: { width: 390, height: 1200 } }); // three sections don't fill it
  await signIn(phone, 'ada');
  await phone.getByLabel('Remove from saved').first().waitFor();
  await noteFirstSight(phone);
  const start = async (address = '/') => {
    await phone.waitForTimeout(1500); // answers are kept in a pause
    await phone.goto(address);
    return firstSight(phone);
  };
  const member = { path: '/', isHomeFull: true, firstHeart: expect.stringContaining('Remove from saved') };
  expect(await start()).toMatchObject(member);
  await ageTokens(phone);
  expect(await start()).toMatchObject(member);
  expect(await start('/lists/summer')).toMatchObject({ path: '/lists/summer' });
  await cutServices();
  expect(await start()).toMatchObject(member);
  await app.control('DELETE /fault');
  await ageTokens(phone, 'refused');
  expect(await start()).toMatchObject({ path: '/', isHomeFull: true });
  expect(await phone.getByLabel('Remove from saved').count()).toBe(0);
});

it('shows a question that is due in place of home, not after it', async () => {
  await app.control('PATCH /state', { flags: { graduates: true, 'reverification-modals': true } });
  const phone = await app.openPhone();
  await signIn(phone, 'fay');
  await phone.waitForURL(/graduate-flow/);
  await noteFirstSight(phone);
  await phone.evaluate(() =>
    Object.keys(localStorage)
      .filter((name) => name.includes('graduated-modal'))
      .forEach((name) => localStorage.removeItem(name)),
  );
  await phone.goto('/');
  expect(await firstSight(phone)).toMatchObject({ path: '/graduate-flow', dialogOpacity: '1' });
});

it('waits for the services when it has never been started before', async () => {
  await cutServices();
  const phone = await app.openPhone();
  await arrive(phone, LANDING);
  expect(await phone.getByTestId('splash').isVisible()).toBe(true);

  await app.control('DELETE /fault');
  await phone.getByTestId('splash').waitFor({ state: 'detached' });
});

it('stops members from other regions, who can still get help', async () => {
  const phone = await app.openPhone();
  await signIn(phone, 'nils');
  await arrive(phone, '/unsupported-region');
  await phone.getByRole('button', { name: 'Support' }).click();
  await arrive(phone, '/support');
});

it('stops an outdated version at once, and leads to the new one', async () => {
  const phone = await app.openPhone();
  await phone.getByTestId('explore-button').click();
  await arrive(phone, '/');
  await app.control('PATCH /state', { flags: { ForceUpdateMinimumAppVersion: '99.0.0' } });
  await arrive(phone, '/forced-update');
  const store = phone.waitForEvent('popup');
  await phone.getByRole('button').click();
  expect((await store).url()).toMatch(/store\..*\/details\?id=org\.quorvex\.app$/);
});

it('speaks the phone’s language', async () => {
  const phone = await app.openPhone('/', { locale: 'de-DE' });
  await phone.getByTestId('explore-button').click();
  const tabs = phone.getByRole('tab');
  await tabs.first().waitFor();
  expect(await tabs.allInnerTexts()).toEqual(
    ['Startseite', 'Suche', 'Gespeichert', 'Meine iD'].map((label) => expect.stringContaining(label)),
  );
});
