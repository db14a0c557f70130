/** Our pages read a name in any letter case, and with letters in their coded form. */
const isToken = (parameter: string) =>
  [...new URLSearchParams(parameter).keys()].some((name) => name.toLowerCase() === 'auth');

/**
 * Our pages take a sign-in from their address (`auth`). One that comes with a link from outside belongs to whoever made
 * the link, and must not sign anybody in here.
 */
export const withoutToken = (link: string) =>
  link
    .replace(/[\t\n\r]/g, '') // nobody who reads an address sees them, and they would hide a name here
    .replace(/(?<=[?&])[^?&#]*&?/g, (parameter) => (isToken(parameter) ? '' : parameter));
