import { COLORS } from '@/theme/colors';
import { FONTS } from '@/theme/fonts';
import { getDialogStyle } from './appearance';
import type { Dialog } from './types';

const LOOK = `
  dialog.ask { --line: ${COLORS.grey2}; --soft: ${COLORS.grey6}; padding: 0; border: 0; outline: 0;
    border-radius: 16px; background: ${COLORS.white}; color: ${COLORS.black}; text-align: center;
    overflow-wrap: anywhere; animation: ask 160ms ease-out; }
  dialog.ask.dark { --line: ${COLORS.grey23}; --soft: ${COLORS.grey18};
    background: ${COLORS.grey22}; color: ${COLORS.white}; }
  dialog.ask::backdrop { background: ${COLORS.greyOverlay}; }
  dialog.ask.alert { width: 300px; }
  dialog.ask.sheet { width: calc(100% - 16px); max-width: none; margin: auto 8px 8px; }
  .ask header { display: grid; gap: 8px; padding: 22px 20px; }
  .ask h2 { margin: 0; font: 16px/22px ${FONTS.semiBold}; text-wrap: balance; }
  .ask p { margin: 0; font: 13px/19px ${FONTS.regular}; color: var(--soft); white-space: pre-line; }
  .ask .choices { display: grid; gap: 1px; background: var(--line); }
  .ask header + .choices { padding-top: 1px; }
  .ask .pair { grid-template-columns: 1fr 1fr; }
  .ask button { min-height: 52px; padding: 8px 12px; border: 0; background: ${COLORS.white};
    color: inherit; font: 15px ${FONTS.semiBold}; cursor: pointer; }
  .ask.dark button { background: ${COLORS.grey22}; }
  .ask button:focus-visible { outline: 2px solid ${COLORS.primary}; outline-offset: -6px; }
  .ask button.cancel { font-family: ${FONTS.regular}; }
  .ask button.destructive { color: ${COLORS.error}; }
  @media (prefers-reduced-motion: no-preference) {
    @keyframes ask { from { opacity: 0; transform: translateY(12px); } }
  }
`;

const make = <Tag extends keyof HTMLElementTagNameMap>(
  tag: Tag,
  properties: Partial<HTMLElementTagNameMap[Tag]> = {},
) => Object.assign(document.createElement(tag), properties);

let count = 0;

/** An alert or an action sheet in the browser's own dialog, which keeps the focus inside. */
export const showDialog = (
  form: 'alert' | 'sheet',
  { title, message, buttons, onDismiss }: Dialog,
) => {
  if (count === 0) {
    document.head.append(make('style', { textContent: LOOK }));
  }
  count += 1;
  const dialog = make('dialog', { className: `ask ${form} ${getDialogStyle()}`, tabIndex: -1 });
  if (form === 'alert') {
    dialog.role = 'alertdialog';
  }

  const header = make('header');
  for (const [tag, textContent, relation] of [
    ['h2', title, 'aria-labelledby'],
    ['p', message, 'aria-describedby'],
  ] as const) {
    if (textContent) {
      const id = `ask-${count}-${tag}`;
      header.append(make(tag, { id, textContent }));
      dialog.setAttribute(relation, id);
      dialog.append(header);
    }
  }
  if (!title) {
    dialog.ariaLabel = message ?? buttons.map(({ text }) => text).join(', ');
  }

  let answer = onDismiss;
  const isPair = form === 'alert' && buttons.length === 2;
  const choices = make('div', { className: isPair ? 'choices pair' : 'choices' });
  for (const { text, style = 'default', onPress } of buttons) {
    const onclick = () => {
      answer = onPress;
      dialog.close();
    };
    choices.append(make('button', { textContent: text, className: style, onclick }));
  }
  dialog.append(choices);

  // The back button's event, also where the browser itself sends it.
  dialog.oncancel = event => {
    if (!onDismiss) {
      event.preventDefault();
    }
  };
  dialog.onclick = ({ target }) => {
    if (target === dialog && onDismiss) {
      dialog.close();
    }
  };
  dialog.onclose = () => {
    dialog.remove();
    answer?.();
  };
  document.body.append(dialog);
  dialog.showModal();
  // Not the first button: a stray Enter must not delete anything.
  dialog.focus();
};
