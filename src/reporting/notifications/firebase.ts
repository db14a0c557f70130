import { Logger } from '@/logging';
import { push } from '@/platform/push';

/** The service that carries push messages to this phone. */
export const Firebase = {
  /** Undefined when the phone has none. */
  async getFCMToken() {
    try {
      return await push.getToken();
    } catch (error) {
      Logger.error('firebase', 'Failed fetching fcm token', error);
      return undefined;
    }
  },
};
