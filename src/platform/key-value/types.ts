/** A small store of texts on the device that answers at once. */
export interface KeyValueStore {
  get(name: string): string | undefined;
  set(name: string, text: string): void;
  remove(name: string): void;
  names(): string[];
  clear(): void;
}

/** Stores made with different identifiers never see each other's texts. */
export type CreateKeyValueStore = (id: string) => KeyValueStore;
