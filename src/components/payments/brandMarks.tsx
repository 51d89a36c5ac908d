import Svg, { Circle, Path } from 'react-native-svg';

/** The system font of iOS draws the first character as the Apple logo. */
export const NATIVE_PAY_MARK = '\uf8ffPay';

const INK = '#0A0B09';

const LETTERS = [
  'M2 7.5v10M7.6 7.5c0 2.6-1.5 4.4-3.6 5.2l3.8 4.6',
  'M11 7.5v10',
  'M18.4 14.3a2.4 2.4 0 1 0-4.8 0 2.4 2.4 0 1 0 4.8 0M18.6 11v6.5',
  'M21.8 11v6.5M21.8 14.4q.2-2.5 3.2-2.5',
  'M27 11v6.5M27 14.2q0-2.3 2.2-2.3t2.1 2.3v3.3',
  'M38.6 14.3a2.4 2.4 0 1 0-4.8 0 2.4 2.4 0 1 0 4.8 0M38.8 11v6.5',
].join('');

/** `size` is its height. Dark in both themes: it stands on white or on Klarna's pink. */
export function KlarnaLogo({ size = 25 }: { size?: number }) {
  return (
    <Svg width={1.8 * size} height={size} viewBox="0 0 45 25">
      <Path d={LETTERS} fill="none" stroke={INK} strokeWidth={1.8} />
      <Circle cx={42.2} cy={16.4} r={1.2} fill={INK} />
    </Svg>
  );
}
