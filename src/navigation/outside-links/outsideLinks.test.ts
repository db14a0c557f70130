import { OutsideLinkError } from './OutsideLinkError';
import { appendAuthToUrl } from './appendAuthToUrl';
import { isOutsideLink } from './isOutsideLink';

// The web site of the tests has the origin http://www.quorvex.localhost:4800.
it.each([
  ['https://shop.quorvex.localhost/a?b=c', 'https://shop.quorvex.localhost/a?b=c&auth=T'],
  ['https://quorvex.localhost/?auth=old&b=c&auth=older', 'https://quorvex.localhost/?auth=T&b=c'],
  ['http://www.quorvex.localhost:4800/a', 'http://www.quorvex.localhost:4800/a?auth=T'],
  ['http://www.quorvex.localhost/a', 'http://www.quorvex.localhost/a'],
  ['//shop.quorvex.localhost/a', 'https://shop.quorvex.localhost/a?auth=T'],
  ['http://shop.quorvex.localhost:4800/a', 'http://shop.quorvex.localhost:4800/a'],
  ['otherapp://shop.quorvex.localhost/a', 'otherapp://shop.quorvex.localhost/a'],
  ['https://notquorvex.localhost/a', 'https://notquorvex.localhost/a'],
  ['https://quorvex.localhost@example.org/a', 'https://quorvex.localhost@example.org/a'],
])('%s is opened as %s', (link, opened) => expect(appendAuthToUrl(link, 'T')).toBe(opened));

it('tells the web site when nobody is signed in', () => {
  expect(appendAuthToUrl('https://quorvex.localhost/', null)).toBe('https://quorvex.localhost/?auth=');
});

it.each([
  ["Could not open URL 'https://a.b/?auth=SECRET&c=d': No Activity found", 'https://a.b/?auth=SECRET&c=d'],
  ['Unable to open URL: https://a.b/?c=d&auth=SECRET', 'https://a.b/?c=d&auth=SECRET'],
  ['auth=SECRET, then https://a.b/?auth=SECRET#x', 'no address?auth=SECRET'],
])('a report of "%s" keeps the token out', (message, link) => {
  class Failure extends OutsideLinkError {}
  const error = new Failure(message, link);
  expect(error.cleanedUrl).toContain('auth=redacted');
  expect(`${error.message} ${error.stack} ${error.cleanedUrl}`).not.toContain('SECRET');
  expect(error.message.match(/https:/g)?.length ?? 0).toBeLessThanOrEqual(1);
});

it.each([
  ['//a.b/c', true],
  ['mailto:a@b.c', true],
  ['./x?at=10:30', false],
  ['..', false],
  ['/partners/1/view', false],
])('%s leaves the app: %s', (link, isOutside) => expect(isOutsideLink(link)).toBe(isOutside));
