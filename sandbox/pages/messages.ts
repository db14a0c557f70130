import { partnerId } from '../world/identifiers';

/** Addresses of the web site that the app shows as a screen of its own. */
export const partnerPage = (number: string) => `/GB/en-GB/partners/${partnerId(number)}/view`;
export const FIRST_PARTNER = partnerPage('01');

const tell = (message: unknown) => `tell(${JSON.stringify(message)})`;

/** Buttons, by label, with which a page tells the app something. */
export const messages = {
  'Set the title': tell({ message: 'setTitle', value: 'A title from the page' }),
  Complete: tell({ message: 'complete', value: true }),
  'Complete, as a text': tell({ message: 'complete', value: 'true' }),
  'Change the route': tell({ message: 'routeChange', value: { url: FIRST_PARTNER } }),
  'Not JSON': tell('not json'),
};
