import type { Answer, Call } from '../server/route';
import { FIRST_PARTNER, messages } from './messages';
import { sitePage } from './sitePage';

/** Everything that a page can do to the app, and the links that the app takes from outside. */
export function testPage(call: Call): Answer {
  const open = (opener: string, address: string) => `${opener}(${JSON.stringify(call.fill(address))}, 'x')`;
  return sitePage(call, {
    title: 'Test page',
    buttons: {
      ...messages,
      'Window on this site': open('window.open', '{www}/x'),
      'Window on another host of ours': open('window.open', '{account}/x'),
      'Window elsewhere': open('window.open', '{elsewhere}/x'),
      Portal: open('openPortal', '{www}/account/portal'),
      'Single sign-on': open('openSso', '{www}/account/portal?from=sso'),
      'Close the window': 'window.close()',
    },
    links: {
      'Another page of the site': '/support',
      'Partner page': FIRST_PARTNER,
      'Status selection': '/GB/en-GB/status-selection',
      'App version': '/appversion',
      Perk: '/perks/eeeeeeee-0000-4000-8000-000000000101',
      Offer: '/offers/eeeeeeee-0000-4000-8000-000000000103',
      'Access to a perk in shops': '/partners/harbour-store/access/in-store',
      Game: '/games?campaignName=playable-test-game&title=A%20game',
    },
  });
}
