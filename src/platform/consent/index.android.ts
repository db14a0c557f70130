import { needNativePart } from '@/platform/native-part';

import type { ConsentPlatform } from './types';

export type * from './types';

async function sdk() {
  needNativePart('RNUsercentricsModule');
  return import('@usercentrics/react-native-sdk');
}

export const consentPlatform: ConsentPlatform = {
  async configure({ ruleSetId, defaultLanguage }) {
    const { Usercentrics, UsercentricsLoggerLevel, UsercentricsOptions } = await sdk();
    const loggerLevel = UsercentricsLoggerLevel.error;
    Usercentrics.configure(new UsercentricsOptions({ ruleSetId, defaultLanguage, loggerLevel }));
  },
  getStatus: async () => (await sdk()).Usercentrics.status(),
  changeLanguage: async (language) => (await sdk()).Usercentrics.changeLanguage(language),
  async showFirstLayer(buttons) {
    const {
      BannerSettings,
      ButtonLayout,
      ButtonSettings,
      ButtonType,
      FirstLayerStyleSettings,
      Usercentrics,
      UsercentricsLayout,
    } = await sdk();
    const rows = buttons.map(({ type, textColor, backgroundColor, cornerRadius }) => {
      const button = new ButtonSettings(ButtonType[type]);
      return [Object.assign(button, { textColorHex: textColor, backgroundColorHex: backgroundColor, cornerRadius })];
    });
    const style = new FirstLayerStyleSettings(UsercentricsLayout.popupCenter);
    style.buttonLayout = ButtonLayout.grid(rows);
    return (await Usercentrics.showFirstLayer(new BannerSettings(style))).consents;
  },
};
