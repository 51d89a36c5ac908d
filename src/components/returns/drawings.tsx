import Svg, { Path } from 'react-native-svg';
import { COLORS } from '@/theme/colors';
import { roundLine } from '@/theme/fragments';
import { useTheme } from '@/theme/theme';

type Props = {
  size: number;
  /** Paths in the app's colour, on a canvas of 120 by 120. */
  outline: string;
  /** Paths in the text's colour. */
  details: string;
};

function LineDrawing({ size, outline, details }: Props) {
  const strokeWidth = 270 / size;
  const ink = useTheme(COLORS.ink, COLORS.white);
  return (
    <Svg width={size} height={size} viewBox="0 0 120 120" aria-hidden>
      <Path d={outline} stroke={COLORS.primary} strokeWidth={strokeWidth} {...roundLine} />
      <Path d={details} stroke={ink} strokeWidth={strokeWidth} {...roundLine} />
    </Svg>
  );
}

const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`;

/** A courier's van. */
export function PickupDrawing() {
  return (
    <LineDrawing
      size={120}
      outline="M32 86H22V38a4 4 0 0 1 4-4h48a4 4 0 0 1 4 4v48H52M78 48h18l16 20v18h-8M78 86h6M86 55h7l10 13H86z"
      details={`${circle(42, 86, 10)}${circle(94, 86, 10)}M38 47h24v20H38zM47 47v7h6v-7M4 50h11M8 61h7M2 72h13`}
    />
  );
}

/** A shop that takes parcels. */
export function DropOffDrawing() {
  return (
    <LineDrawing
      size={120}
      outline="M24 22h72l9 24a9 9 0 0 1-18 0 9 9 0 0 1-18 0 9 9 0 0 1-18 0 9 9 0 0 1-18 0 9 9 0 0 1-18 0zM15 46h90M22 55v45M98 55v45M12 100h96"
      details="M33 100V68h20v32M48 84v3M64 78h24v22H64zM73 78v7h6v-7"
    />
  );
}

/** A map with a pin that has found nothing. */
export function NoLocationsDrawing() {
  return (
    <LineDrawing
      size={200}
      outline="M60 84C46 67 38 56 38 44a22 22 0 0 1 44 0c0 12-8 23-22 40zM38 70l-14 4-8 30 29-7 30 7 29-7-8-27-12 3M45 97l2-14M75 104l-2-21"
      details="M53 37l14 14M67 37L53 51"
    />
  );
}

/** A phone that rises out of a box with a selfie on it. */
export function SelfieBoxDrawing() {
  return (
    <LineDrawing
      size={200}
      outline="M26 72v36a3 3 0 0 0 3 3h62a3 3 0 0 0 3-3V72zM26 72L14 57h22M94 72l12-15H84M42 72V17a5 5 0 0 1 5-5h26a5 5 0 0 1 5 5v55M52 88h16"
      details={`${circle(60, 40, 8)}M47 66c0-16 26-16 26 0M56 18h8M24 24v10M19 29h10M96 30v8M92 34h8`}
    />
  );
}

/** An open box with the service's name on its front. */
export function MivoBoxIcon({ size = 140 }: { size?: number }) {
  return (
    <LineDrawing
      size={size}
      outline="M20 48v52a6 6 0 0 0 6 6h68a6 6 0 0 0 6-6V48zM20 48L6 28h34l6 20M100 48l14-20H80l-6 20"
      details={`M35 84V68l7 12 7-12v16M56 73v11M62 73l4.6 11 4.6-11${circle(81, 78.6, 5.4)}`}
    />
  );
}
