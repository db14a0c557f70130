import { showAlert } from '@/platform/alert';

type Buttons = Parameters<typeof showAlert>[0]['buttons'];

/** Other buttons stand before the one that only closes it. */
export const tell = (title: string, message?: string, buttons: Buttons = []) =>
  showAlert({ title, message, buttons: [...buttons, { text: 'OK' }] });
