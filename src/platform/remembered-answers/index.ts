import { createKeyValueStore } from '@/platform/key-value';

/**
 * What the member answered to a question of the phone or of an outside SDK, which on a phone remember it themselves.
 * The control page's setting is the starting point; when it changes after the answer, it wins.
 */
export function rememberedAnswer<Setting>(question: string) {
  const store = createKeyValueStore('answers');
  return {
    over(setting: Setting): Setting {
      const kept = JSON.parse(store.get(question) ?? 'null') as { over: string; answer: Setting } | null;
      return kept?.over === JSON.stringify(setting) ? kept.answer : setting;
    },
    keep: (setting: Setting, answer: Setting) =>
      store.set(question, JSON.stringify({ over: JSON.stringify(setting), answer })),
  };
}
