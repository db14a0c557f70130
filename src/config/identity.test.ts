import { getIDFVerificationUrl, getLandingUrl, identityEnvironment } from './identity';

it.each([
  ['login.example.com', 'prod'],
  ['login.example.com.au', 'staging'],
  ['login.example.io', 'staging'],
  [undefined, 'staging'],
])('the identity domain %s counts as %s', (domain, environment) =>
  expect(identityEnvironment(domain)).toBe(environment),
);

it('names the region in capitals only on the verification site', () => {
  expect(getLandingUrl('gb', 'en-GB')).toMatch(/\/gb\/en-GB\/account\/landing\?action=register$/);
  const options = {
    regionCode: 'gb',
    locale: 'en-GB',
    redirectUri: 'a://b?c=d&e',
    appCC: '{}',
    platform: 'Android',
    version: '1.2.3',
  };
  expect(getIDFVerificationUrl({ ...options, stub: '' })).toMatch(
    /\/GB\/en-GB\/account\/verify\?source=app&redirect_uri=a%3A%2F%2Fb%3Fc%3Dd%26e&appCC=%7B%7D&platform=Android1\.2\.3$/,
  );
  expect(getIDFVerificationUrl({ ...options, stub: 'app-exit' })).toMatch(/&stub=app-exit$/);
});
