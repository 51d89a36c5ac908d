import type { ShowActionSheet } from './types';

const LOOK = `
  dialog.action-sheet { width: calc(100% - 16px); max-width: none; margin: auto 8px 8px; padding: 0;
    border: 0; border-radius: 16px; overflow: hidden; background: Canvas; color-scheme: light dark; }
  dialog.action-sheet::backdrop { background: rgba(0, 0, 0, 0.4); }
  dialog.action-sheet button { display: block; width: 100%; padding: 18px; border: 0;
    background: none; color: CanvasText; font: 16px Montserrat-SemiBold, sans-serif; cursor: pointer; }
  dialog.action-sheet button + button { border-top: 1px solid rgba(128, 128, 128, 0.25); }
  dialog.action-sheet button.destructive { color: #e34d57; }
`;

const addLook = () => {
  if (!document.getElementById('action-sheet-look')) {
    const style = document.createElement('style');
    style.id = 'action-sheet-look';
    style.textContent = LOOK;
    document.head.append(style);
  }
};

/** The browser's own dialog keeps the focus inside, and closes with Escape. */
export const showActionSheet: ShowActionSheet = (
  { options, cancelButtonIndex, destructiveButtonIndex },
  onSelect,
) => {
  addLook();
  const dialog = document.createElement('dialog');
  dialog.className = 'action-sheet';
  let choice = cancelButtonIndex;
  const buttons = options.map((text, index) => {
    const button = document.createElement('button');
    button.textContent = text;
    button.className = index === destructiveButtonIndex ? 'destructive' : '';
    button.onclick = () => {
      choice = index;
      dialog.close();
    };
    return button;
  });
  dialog.append(...buttons);
  dialog.onclick = ({ target }) => {
    if (target === dialog) {
      dialog.close();
    }
  };
  dialog.onclose = () => {
    dialog.remove();
    onSelect(choice);
  };
  document.body.append(dialog);
  dialog.showModal();
};
