import { html } from '../server/html';
import type { Answer, Call } from '../server/route';
import { FIRST_PARTNER, messages, partnerPage } from './messages';
import { sitePage } from './sitePage';

const titleOf = (campaign: string) => campaign.charAt(0).toUpperCase() + campaign.slice(1).replaceAll('-', ' ');

/** A round of a game, the same for every campaign. Its prizes are brands: whoever opens one is back in the app. */
export function gamePage(call: Call): Answer {
  const prizes = {
    'Coffee at Larkfield': call.fill('{www}') + FIRST_PARTNER,
    'Books at Tessel': call.fill('{www}') + partnerPage('02'),
  };
  return sitePage(call, {
    title: titleOf(call.params.campaign ?? ''),
    greeting: html`<p>
        Ready, ${call.query.get('name') || 'stranger'}? Catch ten beans. <output id="caught">0</output> of 10
      </p>
      <div id="board"><button type="button" id="bean" aria-label="A bean"></button></div>
      <div id="prizes" hidden>
        <p>Ten beans! Choose where to spend them:</p>
        ${Object.entries(prizes).map(([label, target]) => html`<a class="button" href="${target}">${label}</a>`)}
      </div>
      <script src="/game.js"></script>`,
    buttons: messages,
    links: { ...prizes, 'Another page of the game': '/about/rules' },
  });
}
