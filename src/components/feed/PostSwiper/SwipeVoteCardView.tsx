import { StyleSheet, View } from 'react-native';
import {
  DownvoteIcon,
  UpvoteIcon,
  VOTE_BUTTON_SIZE,
  VoteButton,
} from '@/components/feed/VoteButton/VoteButton';
import { useIsFirstLookOver } from '@/hooks/core/firstLook';
import { t } from '@/i18n/t';
import { PanArea, type PanEnd } from '@/platform/pan';
import { type MotionValue, MotionView } from '@/platform/pan/motion';
import type { Track } from '@/platform/pan/types';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY, TEST_IDS } from '@/theme/ids';
import { BlockingLoader } from '@/ui/BlockingLoader/BlockingLoader';
import { Icon } from '@/ui/Icon/Icon';
import { BoldText } from '@/ui/Text/Text';
import type { SwipeVoteCardProps } from './SwipeVoteCard';
import {
  swipeFailOffset,
  swipeMinDist,
  useIconAnimation,
  useTranslateXAnimations,
} from './voteMotion';

type Moving = Track<MotionValue>;

type Props = SwipeVoteCardProps & {
  isPanEnabled: boolean;
  translation: MotionValue;
  upThumb: MotionValue;
  downThumb: MotionValue;
  onStart: () => void;
  onEnd: (pan: PanEnd) => void;
  onVoteUp: () => void;
  onVoteDown: () => void;
};

/** The styles that follow the card's horizontal offset. */
type Layers = { layers: ReturnType<typeof useTranslateXAnimations> };

/** The post on its card. The buttons and colours of a vote are drawn after the first look. */
export function SwipeVoteCardView(props: Props) {
  const { id, render, showLoader, isVoteEnabled, isPanEnabled, translation } = props;
  const isFirstLookOver = useIsFirstLookOver();
  const layers = useTranslateXAnimations(translation);
  return (
    <View style={styles.page}>
      {isFirstLookOver && <Backgrounds layers={layers} />}
      <PanArea
        enabled={isPanEnabled}
        minDistance={swipeMinDist}
        maxCrossDistance={swipeFailOffset}
        translation={translation}
        onStart={props.onStart}
        onEnd={props.onEnd}
        style={styles.page}
      >
        <MotionView testID={`voteCard-${id}`} translateX={layers.card} style={styles.page}>
          {showLoader ? <BlockingLoader isVisible /> : render(id)}
          {isFirstLookOver && isVoteEnabled && !showLoader && (
            <Controls {...props} layers={layers} />
          )}
        </MotionView>
      </PanArea>
      {isFirstLookOver && <Thumbs {...props} layers={layers} />}
    </View>
  );
}

/** The colours that show beside the card while it moves away. */
const Backgrounds = ({ layers }: Layers) => (
  <>
    <Layer color={COLORS.voteDownStart} opacity={layers.rightColorBackgroundStart} />
    <Layer color={COLORS.voteDownEnd} opacity={layers.rightColorBackgroundEnd} />
    <Layer color={COLORS.voteUpStart} opacity={layers.leftColorBackgroundStart} />
    <Layer color={COLORS.voteUpEnd} opacity={layers.leftColorBackgroundEnd} />
  </>
);

const Controls = ({
  layers,
  isVoted,
  voteUpCount,
  voteDownCount,
  voteUpText = t('feed.keepIt'),
  voteDownText = t('feed.returnIt'),
  onVoteUp,
  onVoteDown,
}: Props & Layers) => (
  <>
    <VoteButton
      style={[styles.button, styles.right]}
      Icon={UpvoteIcon}
      label={voteUpText}
      backgroundColor={COLORS.voteUpBackground}
      isVoted={isVoted === 'right'}
      voteCount={voteUpCount}
      voteTooltipText={t('feed.youVoted')}
      accessibilityLabelButton={TEST_IDS.upvoteButton}
      accessibilityLabelCount={ACCESSIBILITY.UpVotes}
      onVote={onVoteUp}
    />
    <Layer color={COLORS.voteUpEnd} opacity={layers.leftOverlayImageOpacity} />
    <VoteButton
      style={[styles.button, styles.left]}
      Icon={DownvoteIcon}
      label={voteDownText}
      backgroundColor={COLORS.voteDownBackground}
      isVoted={isVoted === 'left'}
      voteCount={voteDownCount}
      voteTooltipText={t('feed.youVoted')}
      accessibilityLabelButton={TEST_IDS.downvoteButton}
      accessibilityLabelCount={ACCESSIBILITY.DownVotes}
      onVote={onVoteDown}
    />
    <Layer color={COLORS.voteDownEnd} opacity={layers.rightOverlayImageOpacity} />
  </>
);

/** The large thumbs that rise where a vote was cast. */
const Thumbs = ({
  layers,
  upThumb,
  downThumb,
  voteUpText = t('feed.keepIt'),
  voteDownText = t('feed.returnIt'),
}: Props & Layers) => {
  const icons = useIconAnimation(upThumb, downThumb);
  return (
    <>
      <VoteThumb
        opacity={icons.iconOpacityDown}
        translateY={icons.iconTranslateDown}
        rotate={icons.iconRotationDown}
        text={voteDownText}
        textOpacity={layers.leftTextOpacity}
      />
      <VoteThumb
        opacity={icons.iconOpacityUp}
        translateY={icons.iconTranslateUp}
        rotate={icons.iconRotationUp}
        text={voteUpText}
        textOpacity={layers.rightTextOpacity}
      />
    </>
  );
};

/** A colour over the whole page. Touches go through. */
const Layer = ({ color, opacity }: { color: string; opacity: Moving }) => (
  <MotionView
    pointerEvents="none"
    opacity={opacity}
    style={[styles.layer, { backgroundColor: color }]}
  />
);

type ThumbProps = {
  opacity: Moving;
  translateY: Moving;
  rotate: Required<Moving>;
  text?: string;
  textOpacity: Moving;
};

const VoteThumb = ({ opacity, translateY, rotate, text, textOpacity }: ThumbProps) => (
  <View aria-hidden pointerEvents="none" style={[styles.layer, styles.thumb]}>
    <MotionView opacity={opacity} translateY={translateY} rotate={rotate}>
      <Icon name="upvote" size={96} color={COLORS.white} />
    </MotionView>
    <MotionView opacity={textOpacity}>
      <BoldText fontSize={30} color={COLORS.white}>
        {text}
      </BoldText>
    </MotionView>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  layer: StyleSheet.absoluteFill,
  thumb: { alignItems: 'center', justifyContent: 'center' },
  button: { top: '50%', marginTop: -VOTE_BUTTON_SIZE / 2 },
  right: { right: 8 },
  left: { left: 8 },
});
