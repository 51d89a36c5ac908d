import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';

// What a profile's lists show when they are empty: line drawings on a grid of 80 by 80.

type Props = { size?: number };

type DrawingProps = Props & { behind: ReactNode; children: ReactNode };

function Drawing({ size = 80, behind, children }: DrawingProps) {
  return (
    <Svg width={size} height={size} viewBox="0 0 80 80" aria-hidden>
      <G fill="none" strokeWidth={2} strokeLinecap="round" strokeLinejoin="round">
        <G stroke={useTheme(COLORS.grey3, COLORS.grey21)}>{behind}</G>
        <G stroke={useTheme(COLORS.grey4, COLORS.white)}>{children}</G>
      </G>
    </Svg>
  );
}

export function NoPostsIcon(props: Props) {
  return (
    <Drawing {...props} behind={<Path d="M58 15l14 3a4 4 0 0 1 3 5L64 73a4 4 0 0 1-5 3l-24-5" />}>
      <Rect x={8} y={6} width={46} height={61} rx={5} />
      <Circle cx={31} cy={26} r={8} />
      <Path d="M16 53c0-9 6-14 15-14s15 5 15 14M8 53h46M17 60h16" />
    </Drawing>
  );
}

export function PrivateProfileIcon(props: Props) {
  return (
    <Drawing {...props} behind={<Circle cx={40} cy={40} r={38} />}>
      <Rect x={24} y={35} width={32} height={25} rx={5} />
      <Circle cx={40} cy={45} r={3} />
      <Path d="M30 35v-7a10 10 0 0 1 20 0v7M40 48v5" />
    </Drawing>
  );
}

export function EmptyClosetIcon(props: Props) {
  return (
    <Drawing {...props} behind={<Path d="M73 22a38 38 0 1 0 5 16M74 13l-1 9-9-1M22 18h36" />}>
      <Path d="M36 18a4 4 0 1 1 6 3.5c-1.5 1-2 2-2 4.5l-6 4M40 26l6 4" />
      <Path d="M34 30l-10 4-6 11 8 4 3-4v19h22V45l3 4 8-4-6-11-10-4a6 6 0 0 1-12 0z" />
    </Drawing>
  );
}

export function NoBrandsIcon(props: Props) {
  return (
    <Drawing {...props} behind={<Path d="M70 17A38 38 0 1 0 78 42" />}>
      <Path d="M42 20h14a4 4 0 0 1 4 4v14L39 59a4 4 0 0 1-6 0L21 47a4 4 0 0 1 0-6z" />
      <Circle cx={51} cy={29} r={3} />
      <Path d="M20 20l40 40" />
    </Drawing>
  );
}

export function NoFriendsIcon(props: Props) {
  return (
    <Drawing {...props} behind={<Path d="M52 23a8 8 0 1 1 3 15.5M57 44c9 0 15 6 15 15H59" />}>
      <Circle cx={33} cy={28} r={10} />
      <Path d="M13 62c0-12 8-18 20-18s20 6 20 18z" />
    </Drawing>
  );
}
