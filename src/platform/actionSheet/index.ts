import { type TurboModule, TurboModuleRegistry } from 'react-native';
import type { ShowActionSheet } from './types';

/** What stands behind React Native's `Alert`, which offers three buttons of it and not its list. */
type DialogManager = TurboModule & {
  showAlert(
    dialog: { items: string[]; buttonNegative?: string; cancelable: boolean },
    onError: () => void,
    /** `key`: the place of an item, below 0 for a button, and absent for a dismissal. */
    onAction: (action: string, key?: number) => void,
  ): void;
};

/** Android has no sheet of its own: its dialog lists the options, with the way out as a button. */
export const showActionSheet: ShowActionSheet = ({ options, cancelButtonIndex }, onSelect) => {
  const listed = [...options.entries()].filter(([index]) => index !== cancelButtonIndex);
  TurboModuleRegistry.getEnforcing<DialogManager>('DialogManagerAndroid').showAlert(
    {
      items: listed.map(([, text]) => text),
      buttonNegative: options[cancelButtonIndex],
      cancelable: true,
    },
    () => onSelect(cancelButtonIndex),
    (_, key = -1) => onSelect(listed[key]?.[0] ?? cancelButtonIndex),
  );
};
