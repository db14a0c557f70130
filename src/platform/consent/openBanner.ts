import { services } from './services';
import type { BannerButton } from './types';

export type Decisions = Record<string, boolean>;

const element = <Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  style: Partial<CSSStyleDeclaration>,
  ...children: (Node | string)[]
) => {
  const made = document.createElement(tag);
  Object.assign(made.style, style);
  made.append(...children);
  return made;
};

const all = (isGranted: boolean): Decisions => Object.fromEntries(services.map(([id]) => [id, isGranted]));

/**
 * The question in a browser, in a dialog above everything else that only an answer closes. Gives the function that
 * takes it away.
 */
export function openBanner(buttons: BannerButton[], decided: Decisions, onAnswer: (decisions: Decisions) => void) {
  const choice: Decisions = { ...all(false), ...decided };
  const [acceptStyle, moreStyle = acceptStyle] = buttons;

  const button = (label: string, style: BannerButton | undefined, onClick: () => void) => {
    const made = element(
      'button',
      {
        padding: '14px',
        border: 'none',
        font: 'inherit',
        fontWeight: '600',
        cursor: 'pointer',
        color: style?.textColor,
        background: style?.backgroundColor,
        borderRadius: `${style?.cornerRadius ?? 0}px`,
      },
      label,
    );
    made.type = 'button';
    made.onclick = onClick;
    return made;
  };
  const acceptAll = () => button('Accept all', acceptStyle, () => onAnswer(all(true)));

  const serviceSwitch = ([id, name]: [string, string]) => {
    const input = element('input', { width: '20px', height: '20px', margin: '0', accentColor: '#1343DE' });
    input.type = 'checkbox';
    input.role = 'switch';
    input.checked = Boolean(choice[id]);
    input.onchange = () => (choice[id] = input.checked);
    return element('label', { display: 'flex', justifyContent: 'space-between', gap: '16px' }, name, input);
  };

  const title = element('h1', { margin: '0', fontSize: '20px' }, 'Your privacy');
  title.id = 'consent-title';
  const content = element('div', { display: 'grid', gap: '16px' });
  const showFirst = () =>
    content.replaceChildren(
      title,
      'We and our partners would like to see how the app is used, to make it better and to show you what fits you.',
      acceptAll(),
      button('More options', moreStyle, showServices),
    );
  const showServices = () =>
    content.replaceChildren(
      title,
      ...services.map(serviceSwitch),
      button('Save', moreStyle, () => onAnswer({ ...choice })),
      acceptAll(),
    );
  showFirst();

  const dialog = element(
    'dialog',
    {
      width: 'min(342px, calc(100vw - 48px))',
      boxSizing: 'border-box',
      padding: '24px',
      border: 'none',
      borderRadius: '12px',
      font: '16px/1.4 Inter, system-ui, sans-serif',
      color: '#111',
    },
    content,
  );
  dialog.setAttribute('aria-labelledby', title.id);
  dialog.onclose = () => dialog.showModal(); // the Escape key gets no answer
  document.body.append(dialog);
  dialog.showModal();
  return () => dialog.remove();
}
