import type { State } from '../server/state';

type Fields = Record<string, unknown>;

const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Records that may get fields nobody has thought of; elsewhere a new name is a slip of the pen. */
const OPEN_RECORDS = ['account', 'visitor'];
/** Records that say all there is: what a change leaves out is gone. */
const WHOLE_RECORDS = ['consent', 'blocks'];

function merge(target: Fields, change: Fields, isOpen: boolean, path: string) {
  for (const [key, value] of Object.entries(change)) {
    if (!isOpen && !(key in target)) throw new RangeError(`The state has no "${path}${key}".`);
    const before = target[key];
    if (isRecord(before) && isRecord(value) && !WHOLE_RECORDS.includes(key)) {
      merge(before, value, isOpen || OPEN_RECORDS.includes(key), `${path}${key}.`);
    } else {
      target[key] = value;
    }
  }
}

/**
 * Lays a change over the state, all of it or nothing, and gives the changed part for those who follow it: whole down
 * to the second level, so they need no merging of their own below that.
 */
export function changeState(state: State, change: Fields) {
  const next: Fields = structuredClone({ ...state });
  merge(next, change, false, '');
  Object.assign(state, next);

  return Object.fromEntries(
    Object.entries(change).map(([key, part]) => {
      const now = next[key];
      if (!isRecord(part) || !isRecord(now)) return [key, now];
      return [key, Object.fromEntries(Object.keys(part).map((name) => [name, now[name]]))];
    }),
  );
}
