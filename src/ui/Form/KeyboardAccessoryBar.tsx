export type KeyboardAccessoryBarProps = {
  /** The `inputAccessoryViewID` of the field that it belongs to. */
  name: string;
  inputPosition: number;
  returnKeyType: 'next' | 'done';
  onBackSubmit: (name: string) => void;
  onFieldSubmit: (name: string) => void;
};

/** Only iOS has room for a bar above its keyboard. */
export function KeyboardAccessoryBar(_props: KeyboardAccessoryBarProps) {
  return null;
}
