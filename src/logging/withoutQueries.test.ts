import { reportable } from './withoutQueries';

const page = encodeURIComponent('https://a.example/b?token=SECRET&utm_source=mail');
const cutPage = encodeURIComponent('https://a.example/b?utm_source=mail');

it.each([
  ['https://a.example/b?token=SECRET', 'https://a.example/b'],
  [
    'https://a.example/b?x=1 SECRET&utm_source=mail&utm_medium=a%20b#SECRET',
    'https://a.example/b?utm_source=mail&utm_medium=a%20b',
  ],
  ['quorvex://account/reset#token=SECRET', 'quorvex://account/reset'],
  [
    'https://a.example/to/https:%2F%2Fb.example%2Freset%3Ftoken=SECRET/1',
    'https://a.example/to/https:%2F%2Fb.example%2Freset',
  ],
  ['https:\\\\a.example\\b?token=SECRET', 'https:\\\\a.example\\b'],
  ['/webview/https:/a.example/b?name=Ada Moss&token=SECRET', '/webview/https:/a.example/b'],
  [`/webview/${page}?title=Hi+there&color=%23fff`, `/webview/${cutPage}?title=Hi+there&color=%23fff`],
  [
    `/login?returnHref=${encodeURIComponent(`/webview/${page}`)}`,
    `/login?returnHref=${encodeURIComponent(`/webview/${cutPage}`)}`,
  ],
  ['/webview/https%3A%2F%2Fa.example%2F50%%3Ftoken%3DSECRET', '/webview/https%3A%2F%2Fa.example%2F50%'],
  ["Could not open URL 'https://a.example/b?auth=SECRET': no app", "Could not open URL 'https://a.example/b': no app"],
  ['/games?campaignName=x%20y&title=A%3A%20b%3F', '/games?campaignName=x%20y&title=A%3A%20b%3F'],
  ['/partners/1/view?offerId=2', '/partners/1/view?offerId=2'],
  ['Why? Because: a/b?', 'Why? Because: a/b?'],
])('%s is reported as %s', (text, reported) => expect(reportable(text)).toBe(reported));

it('looks into all that a report holds', () => {
  const request = Object.assign(new Error('No answer from https://a.example/?q=SECRET'), { headers: 'SECRET' });
  const report = { tags: { count: 2, link: 'quorvex://x?y=SECRET' }, breadcrumbs: [{ request }], itself: {} };
  report.itself = report;
  const cut = reportable(report);
  expect(cut).toMatchObject({
    tags: { count: 2, link: 'quorvex://x' },
    breadcrumbs: [{ request: 'No answer from https://a.example/' }],
  });
  expect(cut.itself).toBe(cut);
});
