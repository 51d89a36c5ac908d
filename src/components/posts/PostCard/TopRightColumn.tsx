import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { hitSlop } from '@/config/constants';
import { useLayout } from '@/hooks/core/layout';
import { useAction, useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEffectTracking } from '@/hooks/shell/tapTracking';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { post } from '@/state/posts/post';
import { app } from '@/state/shell/app';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { testProps } from '@/theme/testProps';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';
import { TouchArea } from '@/ui/TouchArea/TouchArea';
import { getRoundNumber } from '@/utils/roundNumber';

const { selectors } = post;

/** What a video's page shows below the header's right end. */
export function TopRightColumn({ children }: { children: ReactNode }) {
  const { topInset } = useLayout();
  return (
    <View pointerEvents="box-none" style={[styles.column, { top: topInset + 64 }]}>
      {children}
    </View>
  );
}

const useTrackMutePressed = (postId: string) => {
  const getState = useGetState();
  return useEffectTracking(() => {
    const state = getState();
    const posterId = selectors.selectUser(state, postId);
    track(ACTION_NAMES.VIDEO_MUTE_PRESSED, {
      postId,
      itemId: selectors.selectProduct(state, postId),
      reviewId: selectors.selectReviewId(state, postId),
      posterGender: posterId && user.selectors.selectGender(state, posterId),
      muted: BOOL_MAPPING[`${app.selectors.selectMuted(state)}`],
    });
  }) as () => void;
};

/** Turns the sound of every video off and on. */
export function PostMuteButton({ postId }: { postId: string }) {
  const isMuted = useAppSelector(app.selectors.selectMuted);
  const hasSound = useSelectorFor(selectors.selectVideoAudioChannel, postId);
  const toggle = useAction(app.creators.mivoMuted);
  const trackPressed = useTrackMutePressed(postId);
  const glyph = !hasSound ? 'speakerNoAudio' : isMuted ? 'speakerMuted' : 'speaker';
  return (
    <Pressable
      {...testProps(ACCESSIBILITY.PostMuteVideo)}
      role="switch"
      accessibilityLabel={hasSound ? 'Sound' : 'This video has no sound'}
      aria-checked={hasSound && !isMuted}
      disabled={!hasSound}
      hitSlop={hitSlop}
      onPress={() => {
        toggle();
        trackPressed();
      }}
      style={[styles.mute, isMuted && styles.off]}
    >
      <Icon name={glyph} size={13} color={COLORS.white} />
      <TouchArea slop={hitSlop} />
    </Pressable>
  );
}

type BadgeProps = {
  title: string;
  subtitle: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/** A number and what it counts. */
const StatBadge = ({ title, subtitle, testID, style }: BadgeProps) => (
  <View testID={testID} style={[styles.badge, style]}>
    <SemiBoldText fontSize={10} color={COLORS.light} style={styles.count}>
      {title}
    </SemiBoldText>
    <SemiBoldText fontSize={7} color={COLORS.light} style={styles.line}>
      {subtitle}
    </SemiBoldText>
  </View>
);

export function PostViewsCount({ postId }: { postId: string }) {
  return (
    <StatBadge
      testID={ACCESSIBILITY.PostVideoCount}
      title={getRoundNumber(useSelectorFor(selectors.selectSeenCount, postId))}
      subtitle={t('feed.views')}
    />
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', right: 16, alignItems: 'flex-end' },
  mute: {
    width: 26,
    height: 26,
    borderRadius: 20,
    marginBottom: 16,
    marginRight: 7,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.transparentBlack,
  },
  off: { opacity: 0.3 },
  badge: {
    width: 40,
    height: 40,
    borderRadius: 20,
    marginBottom: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.transparentBlack,
  },
  count: { marginTop: 4, lineHeight: 12 },
  line: { lineHeight: 12 },
});
