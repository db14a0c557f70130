import { record } from '@/platform/stand-in';

import type { AlertOptions, ShowAlert } from './types';

let open: HTMLDialogElement | undefined;

function element(tag: 'h2' | 'p' | 'button', text: string, style: string) {
  const result = document.createElement(tag);
  result.textContent = text;
  result.style.cssText = style;
  return result;
}

function draw({ title, message, buttons }: AlertOptions) {
  const dialog = document.createElement('dialog');
  dialog.role = 'alertdialog';
  dialog.ariaLabel = title;
  dialog.style.cssText = 'border:0;border-radius:28px;padding:24px;width:min(312px,80vw);font:14px/20px sans-serif';
  dialog.append(element('h2', title, 'margin:0 0 16px;font-size:20px;line-height:28px'));
  if (message) dialog.append(element('p', message, 'margin:0 0 24px'));
  for (const { text, onPress } of buttons) {
    const button = element('button', text, 'border:0;background:none;padding:12px;font:inherit;font-weight:600');
    button.onclick = () => {
      dialog.close();
      onPress?.();
    };
    dialog.append(button);
  }
  dialog.onclick = (event) => event.target === dialog && dialog.close();
  dialog.onclose = () => dialog.remove();
  return dialog;
}

export const showAlert: ShowAlert = (options) => {
  const { title, message, buttons } = options;
  record('alert', 'show', { title, message, buttons: buttons.map(({ text }) => text) });
  if (typeof document === 'undefined') return;
  open?.close();
  open = draw(options);
  document.body.append(open);
  open.showModal();
};
