export type AlertButton = {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
};

export type Dialog = {
  title: string;
  message: string | undefined;
  buttons: readonly AlertButton[];
  /** The back button, Escape, or a press beside it. Absent when a button must be chosen. */
  onDismiss: (() => void) | undefined;
};

export type PresentAlert = (dialog: Dialog) => void;
