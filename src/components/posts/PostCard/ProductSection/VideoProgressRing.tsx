import { useSelectorFor } from '@/hooks/core/store';
import { video } from '@/state/feed/video';
import { COLORS } from '@/theme/colors';
import { ProgressRing } from '@/ui/ProgressRing/ProgressRing';

type Props = {
  /** The diameter of what it goes around. */
  size: number;
  width: number;
  /** The post whose video it measures. */
  progressKey: string;
  isDisabled?: boolean;
  testID?: string;
};

/** How much of a post's video was watched. */
export function VideoProgressRing({ size, width, progressKey, isDisabled = false, testID }: Props) {
  const percentage = useSelectorFor(video.selectors.selectPercentageProgress, progressKey);
  return percentage ? (
    <ProgressRing
      testID={testID}
      angle={Math.trunc(3.6 * percentage)}
      color={isDisabled ? COLORS.grey5 : COLORS.primary}
      strokeWidth={width}
      diameter={size + width}
      style={{ top: -width / 2, left: -width / 2 }}
    />
  ) : null;
}
