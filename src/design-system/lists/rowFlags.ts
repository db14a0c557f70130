import { type SharedValue, makeMutable } from 'react-native-reanimated';

/** Animated boolean that is true while its row is on screen. */
export type RowFlag = SharedValue<boolean>;

type Listener = (isOn: boolean) => void;

/** What the script thread knows of the flags: asking the animation thread for a value would make it wait. */
const known = new WeakMap<RowFlag, { isOn: boolean; listeners: Set<Listener> }>();

export function createRowFlag(): RowFlag {
  const flag = makeMutable(false);
  known.set(flag, { isOn: false, listeners: new Set() });
  return flag;
}

export function turnRowFlag(flag: RowFlag, isOn: boolean) {
  const row = known.get(flag);
  if (!row || row.isOn === isOn) return;
  row.isOn = isOn;
  flag.set(isOn);
  row.listeners.forEach((listener) => listener(isOn));
}

/**
 * Tells the listener now and at each change whether the row is on screen. Without a flag, or with one that no list
 * has made, nobody would ever turn it on: such content counts as seen.
 */
export function followRowFlag(flag: RowFlag | undefined, listener: Listener) {
  const row = flag && known.get(flag);
  listener(row?.isOn ?? true);
  row?.listeners.add(listener);
  return () => void row?.listeners.delete(listener);
}
