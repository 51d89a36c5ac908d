export type KeyboardAccessoryBarProps = {
  /** The `inputAccessoryViewID` of the field that it belongs to. */
  name: string;
  inputPosition: number;
  returnKeyType: 'next' | 'done';
  onBackSubmit: (name: string) => void;
  onFieldSubmit: (name: string) => void;
};
