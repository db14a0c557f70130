const PAGES = ['app.quorvex.localhost', 'localhost'];

/** Where sign-in and sign-out may lead back to: the app on a phone, or its page at any port. */
export function isOwnAddress(address: string) {
  if (!URL.canParse(address)) return false;
  const { protocol, hostname } = new URL(address);
  if (protocol === 'http:' || protocol === 'https:') return PAGES.includes(hostname);
  return protocol === 'quorvex:' || protocol.startsWith('org.quorvex.app');
}
