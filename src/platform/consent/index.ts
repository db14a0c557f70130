import { rememberedAnswer } from '@/platform/remembered-answers';
import { type StandInState, onStandInState, record, standInState } from '@/platform/stand-in';

import { type Decisions, openBanner } from './openBanner';
import { services } from './services';
import type { BannerButton, ConsentPlatform, ServiceDecision } from './types';

export type * from './types';

const SERVICE = 'consent';

type Setting = StandInState['device']['consent'];

const remembered = rememberedAnswer<Setting>('consent');

/** Undefined while nobody has decided. */
function decisionsOf(setting: Setting): Decisions | undefined {
  if (typeof setting !== 'boolean') return setting ?? undefined;
  return Object.fromEntries(services.map(([id]) => [id, setting]));
}

const listOf = (decisions: Decisions): ServiceDecision[] =>
  Object.entries(decisions).map(([templateId, status]) => ({ templateId, status }));

/** The control page can answer in the member's place; tests always do. */
function ask(buttons: BannerButton[], setting: Setting) {
  let close = () => {};
  let stop = () => {};
  return new Promise<Decisions>((resolve) => {
    if (typeof document !== 'undefined') {
      close = openBanner(buttons, decisionsOf(remembered.over(setting)) ?? {}, resolve);
    }
    stop = onStandInState(({ device }) => {
      const decisions = decisionsOf(device.consent);
      if (decisions && JSON.stringify(device.consent) !== JSON.stringify(setting)) resolve(decisions);
    });
  }).finally(() => {
    close();
    stop();
  });
}

const currentSetting = async () => (await standInState()).device.consent;

export const consentPlatform: ConsentPlatform = {
  configure: async ({ ruleSetId, defaultLanguage }) => record(SERVICE, 'configure', { ruleSetId, defaultLanguage }),
  async getStatus() {
    const decisions = decisionsOf(remembered.over(await currentSetting()));
    return { shouldCollectConsent: !decisions, consents: listOf(decisions ?? {}) };
  },
  changeLanguage: async (language) => record(SERVICE, 'changeLanguage', { language }),
  async showFirstLayer(buttons) {
    record(SERVICE, 'banner shown');
    const decisions = await ask(buttons, await currentSetting());
    remembered.keep(await currentSetting(), decisions);
    record(SERVICE, 'decisions', decisions);
    return listOf(decisions);
  },
};
