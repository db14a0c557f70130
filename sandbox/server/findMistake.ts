import { decodeOnce } from './matchRoute';
import { parseBody, type RawCall } from './readRequest';
import type { Route } from './route';

/**
 * What the real services would let pass, or answer with something puzzling, although the app can't have meant it.
 * Gives a sentence for the developer.
 */
export function findMistake(call: RawCall, route: Route | undefined): string | null {
  const privateHeader = Object.keys(call.headers).find((name) => name.startsWith('x-private-'));
  if (privateHeader) return `The header ${privateHeader} must not leave the app.`;

  const path = decodeOnce(call.path);
  const unfilled = /\{[^}]*\}|\b(undefined|null)\b/.exec(path)?.[0];
  if (unfilled) return `The path ${path} holds "${unfilled}".`;

  if (call.host === 'cms' && /^\/api\/[^/]+$/.test(path)) {
    const missing = ['locale', 'where[region.code][contains]'].find((name) => !call.query.has(name));
    if (missing) return `A collection is asked without "${missing}".`;
  }

  try {
    parseBody(call);
  } catch {
    return 'The body isn’t the JSON that it claims to be.';
  }

  if (!route) return null;
  if (!route.anySource && call.headers['qx-source'] !== 'app') return 'The header "qx-source: app" is missing.';
  if (route.token === 'never' && call.headers.authorization) return 'A token came along where none belongs.';
  return null;
}
