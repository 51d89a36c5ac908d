import { useRef } from 'react';
import type { ViewInstance } from 'react-native';

/** A phone's screen reader finds a dialog by itself. */
export const useDialogFocus = (_isOpen = true) => useRef<ViewInstance>(null);
