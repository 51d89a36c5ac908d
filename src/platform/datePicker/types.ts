import type { ComponentType } from 'react';

export type PickerProps = {
  mode: 'date' | 'time';
  value: Date;
  minDate?: Date;
  maxDate?: Date;
  /** For screen readers. */
  label: string;
  isDark: boolean;
  /** Both must keep their identity: Android opens its dialog anew when they change. */
  onPick: (date: Date) => void;
  onDismiss: () => void;
};

export type DatePicker = {
  /** It brings its own frame and buttons, and reports once. Otherwise it reports every change. */
  isDialog: boolean;
  Picker: ComponentType<PickerProps>;
};
