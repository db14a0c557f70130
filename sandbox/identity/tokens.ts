import { createHash, createSign, createVerify, generateKeyPairSync } from 'node:crypto';

export type Claims = Record<string, unknown>;

/** Short name of the member that a token was given to. */
export const memberOf = (claims: Claims) => String(claims.sub).replace('auth0|', '');

const encode = (value: unknown) => Buffer.from(JSON.stringify(value)).toString('base64url');
const decode = (text: string): Claims => JSON.parse(Buffer.from(text, 'base64url').toString());

/** Signs and checks tokens with a key of its own, so those of an earlier start count for nothing. */
export function createTokenSigner() {
  const { privateKey, publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  const jwk = publicKey.export({ format: 'jwk' });
  const kid = createHash('sha256').update(jwk.n!).digest('base64url').slice(0, 16);

  return {
    publicKeys: { keys: [{ ...jwk, kid, alg: 'RS256', use: 'sig' }] },

    sign(claims: Claims) {
      const content = `${encode({ alg: 'RS256', typ: 'JWT', kid })}.${encode(claims)}`;
      return `${content}.${createSign('sha256').update(content).sign(privateKey, 'base64url')}`;
    },

    /** The claims of a token that is ours and hasn't run out. */
    read(token: string): Claims | null {
      const [header = '', payload = '', signature = ''] = token.split('.');
      const isOurs = createVerify('sha256').update(`${header}.${payload}`).verify(publicKey, signature, 'base64url');
      if (!isOurs) return null;
      const claims = decode(payload);
      return Number(claims.exp) > Date.now() / 1000 ? claims : null;
    },
  };
}
