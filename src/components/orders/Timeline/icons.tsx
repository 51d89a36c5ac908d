import type { ComponentType } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { COLORS } from '@/theme/colors';

type Props = {
  size?: number;
  /** The mark's colour, and the disc's. */
  fill?: string;
  bgColor?: string;
  testID?: string;
};

export type StepIcon = ComponentType<Props>;

/** Outlines on a canvas of 36 by 36. */
const MARKS = {
  box: 'M18 9.5l8 4v9l-8 4-8-4v-9zM10 13.5l8 4 8-4M18 17.5v9M14 11.5l8 4',
  face: 'M27 18a9 9 0 1 0-18 0 9 9 0 1 0 18 0M14.5 15v1M21.5 15v1M18 17v2.5M15 23c1.8-1.3 4.2-1.3 6 0',
  clock: 'M27 18a9 9 0 1 0-18 0 9 9 0 1 0 18 0M18 13v5l3.5 2',
  shirt: 'M15 10.5a3 3 0 0 0 6 0l6.5 3-1.7 4-2.8-1V26H13v-9.5l-2.8 1-1.7-4z',
  van: 'M11.5 23H9V12.5h11V23h-4.5M20 15.5h4l3 4V23h-1.5M20 23h1.5M15.5 23a2 2 0 1 0-4 0 2 2 0 1 0 4 0M25.5 23a2 2 0 1 0-4 0 2 2 0 1 0 4 0',
  flag: 'M13 27V10M13 11h12l-2.5 4 2.5 4H13',
  tick: 'M11.5 18.5l4.5 4.5 8.5-9.5',
};

function Disc({
  mark,
  strokeWidth = 1.5,
  size = 32,
  fill = COLORS.primary,
  bgColor = COLORS.grey32,
  testID,
}: Props & { mark: keyof typeof MARKS; strokeWidth?: number }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 36 36" testID={testID} aria-hidden>
      <Circle cx={18} cy={18} r={18} fill={bgColor} />
      <Path
        d={MARKS[mark]}
        fill="none"
        stroke={fill}
        strokeWidth={strokeWidth}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

export function BoxStepIcon(props: Props) {
  return <Disc {...props} mark="box" fill={COLORS.error} />;
}
export function FailedStepIcon(props: Props) {
  return <Disc {...props} mark="face" />;
}
export function ClockStepIcon(props: Props) {
  return <Disc {...props} mark="clock" />;
}
export function OutfitStepIcon(props: Props) {
  return <Disc {...props} mark="shirt" />;
}
export function ShippedStepIcon(props: Props) {
  return <Disc {...props} mark="van" />;
}

export function HighlightStepIcon({ testID }: Props) {
  return <Disc testID={testID} mark="flag" bgColor={COLORS.iconRedBackground} />;
}

export function DoneStepIcon() {
  return (
    <Disc
      testID="doneStep"
      mark="tick"
      size={20}
      strokeWidth={3}
      fill={COLORS.white}
      bgColor={COLORS.primary}
    />
  );
}

export function UpcomingStepIcon({
  size = 18,
  fill = COLORS.primary,
  bgColor = COLORS.grey32,
  testID = 'upcomingStep',
}: Props) {
  return (
    <Svg width={size} height={size} viewBox="0 0 18 18" testID={testID} aria-hidden>
      <Circle cx={9} cy={9} r={8} fill={bgColor} />
      <Circle cx={9} cy={9} r={4.25} fill="none" stroke={fill} strokeWidth={1.5} />
    </Svg>
  );
}
