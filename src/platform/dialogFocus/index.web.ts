import { useEffect, useRef } from 'react';
import type { ViewInstance } from 'react-native';

/** A dialog takes the keyboard's focus as it opens, and gives it back when it closes. */
export const useDialogFocus = (isOpen = true) => {
  const dialog = useRef<ViewInstance>(null);
  useEffect(() => {
    const element = dialog.current as unknown as HTMLElement | null;
    const before = document.activeElement;
    if (!isOpen || !element || element.contains(before)) {
      return;
    }
    element.tabIndex = -1;
    element.style.outline = 'none';
    element.focus({ preventScroll: true });
    return () => {
      const { activeElement, body } = document;
      const isLost = activeElement === body || element.contains(activeElement);
      // On a touch screen a text field would bring its keyboard up.
      if (isLost && before instanceof HTMLElement && !before.matches('input, textarea')) {
        before.focus({ preventScroll: true });
      }
    };
  }, [isOpen]);
  return dialog;
};
