import type { KeyboardAccessoryBarProps } from './accessoryBar';

/** Only iOS has room for a bar above its keyboard. */
export function KeyboardAccessoryBar(_props: KeyboardAccessoryBarProps) {
  return null;
}
