import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { ITEM_SIZE } from '@/config/capture';
import { screenWidth } from '@/config/screen';
import { useRemoveClip } from '@/hooks/camera/publishing';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { useClipSource } from '@/platform/mediaFiles';
import { orderReview } from '@/state/camera/orderReview';
import type { ReviewUploadItem } from '@/state/camera/reviewUpload';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { IconButton } from '@/ui/IconButton/IconButton';
import { DownloadButton } from '../../DownloadButton';
import { ACTIONS, useTrackReviewAction } from '../tracking';

/** The two round buttons stand close, and one of them deletes without asking. */
const NARROW_SLOP = 1;
/** Two round buttons and their margins share a third of the screen. */
const ROUND_SIZE = Math.min(ITEM_SIZE, Math.floor(screenWidth / 6) - 9);

const RemoveIcon = () => (
  <Svg width={24} height={24} viewBox="0 0 24 24" aria-hidden>
    <Path
      d="M4.5 6.5h15M9 6.5V4h6v2.5M6.5 6.5l.8 13.5h9.4l.8-13.5M10.2 10.5v5.5M13.8 10.5v5.5"
      fill="none"
      stroke={COLORS.light}
      strokeWidth={1.4}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

type Props = { clip: ReviewUploadItem };

export function ClipActionsGroup({ clip }: Props) {
  const removeClip = useRemoveClip();
  const trackAction = useTrackReviewAction();
  const source = useClipSource(clip.uri);
  const remove = () => {
    removeClip(clip);
    trackAction(ACTIONS.REMOVE);
  };
  return (
    <View style={styles.group}>
      <DownloadButton uri={source} name="review.mp4" hitSlop={NARROW_SLOP} style={styles.round} />
      <IconButton
        Icon={RemoveIcon}
        accessibilityLabel={t('cameraLabels.remove')}
        hitSlop={NARROW_SLOP}
        onPress={remove}
        style={styles.round}
      />
    </View>
  );
}

export function RecordAgainButton({ clip }: Props) {
  const removeClip = useRemoveClip();
  const record = useAction(orderReview.creators.onPressRecordAgainButton);
  const trackAction = useTrackReviewAction();
  const recordAgain = () => {
    removeClip(clip);
    record();
    trackAction(ACTIONS.AGAIN);
  };
  return (
    <Button size="smedium" disableGradient onPress={recordAgain} style={styles.again}>
      {t('recording.recordAgain')}
    </Button>
  );
}

export function PublishReviewButton() {
  const { navigate } = useNavigation();
  const schedulePublish = useAction(orderReview.creators.schedulePublish);
  const trackAction = useTrackReviewAction();
  const publish = useDebounceCallback(() => {
    trackAction(ACTIONS.PUBLISH);
    schedulePublish();
    navigate('More');
    navigate('Profile');
  });
  return (
    <Button numberOfLines={1} onPress={publish} style={styles.publish}>
      {t('recording.publish')}
    </Button>
  );
}

const styles = StyleSheet.create({
  group: { flexDirection: 'row', justifyContent: 'flex-end', marginRight: 5 },
  round: {
    width: ROUND_SIZE,
    height: ROUND_SIZE,
    marginRight: 3,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: ROUND_SIZE / 2,
    borderColor: COLORS.lowOpacityWhite,
    backgroundColor: COLORS.transparentBlack,
  },
  again: {
    height: ITEM_SIZE,
    borderWidth: 2,
    borderColor: COLORS.primary,
    backgroundColor: COLORS.grey10,
  },
  publish: { height: ITEM_SIZE, marginHorizontal: 8 },
});
