import { isToday } from 'date-fns/isToday';

import { notificationService } from './notificationService';

type LastOpenedAt = () => Date | string | undefined;

let lastOpenedAt: LastOpenedAt = () => undefined;

/** Whoever keeps the member's prompts says here when the one about pushes was last open. */
export function registerNotificationOptInLastOpenedAt(getLastOpenedAt: LastOpenedAt) {
  lastOpenedAt = getLastOpenedAt;
}

/** At most once a day, and never when pushes are allowed already. */
async function shouldShowNotificationOptInPrompt() {
  const openedAt = lastOpenedAt();
  if (openedAt && isToday(openedAt)) return false;
  const permission = await notificationService.getNotificationPermissionStatus();
  return !permission?.granted;
}

const prompt = { shouldShowNotificationOptInPrompt };

export const useNotificationOptInPrompt = () => prompt;
