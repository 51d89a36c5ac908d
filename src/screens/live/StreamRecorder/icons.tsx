import Svg, { Path, Rect } from 'react-native-svg';
import { COLORS } from '@/theme/colors';
import { roundLine } from '@/theme/fragments';

export function StopIcon() {
  return (
    <Svg width={14} height={14}>
      <Rect width={14} height={14} rx={3} fill={COLORS.white} />
    </Svg>
  );
}

const MICROPHONE =
  'M3.9 2.6a1.6 1.6 0 0 1 3.2 0v2.7M3.9 5.6a1.6 1.6 0 0 0 1.7 1.5M2.2 5.6a3.3 3.3 0 0 0 4.7 3M8.8 5.6q0 .7-.25 1.25M5.5 9v2';

export function MicrophoneOffIcon() {
  return (
    <Svg width={20} height={20} viewBox="0 0 11 12">
      <Path {...roundLine} d={MICROPHONE} stroke={COLORS.white} strokeWidth={0.9} />
      <Path {...roundLine} d="M1 1.2l9 9.6" stroke={COLORS.primary} strokeWidth={1.1} />
    </Svg>
  );
}

const BIN = 'M3.5 5.5h13M8 3h4M5 5.5l.8 11.5h8.4L15 5.5M8.4 9v4.5M11.6 9v4.5';

export function BinIcon() {
  return (
    <Svg width={20} height={20} viewBox="0 0 20 20">
      <Path {...roundLine} d={BIN} stroke={COLORS.white} strokeWidth={1.3} />
    </Svg>
  );
}
