import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import {
  useOnPressTrackingContext,
  useTrackDiscoverTapped,
} from '@/hooks/catalogue/trackingContext';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation, useRabbitHoleKey } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { timing, useAnimatedValue } from '@/platform/animated';
import { video } from '@/state/feed/video';
import { tooltips } from '@/state/onboarding/tooltips';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { Icon } from '@/ui/Icon/Icon';
import { BoldText } from '@/ui/Text/Text';
import { getRoundNumber } from '@/utils/roundNumber';
import {
  HowOthersStyleItButton,
  PosterAvatarButton,
  RoundButton,
  ShareIconButton,
} from './actionViews';

type Props = { postId: string };

const { selectors } = post;

/** Leads to more of the post's product. */
export function PostDiscoverMoreButton({ postId }: Props) {
  const { navigate } = useNavigation();
  const key = useRabbitHoleKey();
  const productId = useSelectorFor(selectors.selectProduct, postId);
  const trackTapped = useTrackDiscoverTapped({
    productId,
    postId,
    context: TRACKING_CONTEXT.POST_MORE,
  });
  const open = useDebounceCallback(() => {
    trackTapped();
    navigate({ routeName: 'Discover', params: { productId }, key });
  }, [productId]);
  return <HowOthersStyleItButton onPress={open} />;
}

export function PostCommentsButton({ postId }: Props) {
  const { navigate } = useNavigation();
  const isEnabled = useSelectorFor(selectors.selectCommentsEnabled, postId);
  const commentsCount = useSelectorFor(selectors.selectCommentsCount, postId);
  return isEnabled === true ? (
    <RoundButton
      testID={ACCESSIBILITY.CommentModalButton}
      label={t('comments.modalTitle', { commentsCount })}
      onPress={() => navigate('Comments', { postId, isFromNotification: false })}
    >
      <Icon name="menuChat" size={22} color={COLORS.white} />
      <BoldText fontSize={8} color={COLORS.white} style={styles.count}>
        {getRoundNumber(commentsCount)}
      </BoldText>
    </RoundButton>
  ) : null;
}

/** Lights up once a quarter of the video was watched, until half of it was. */
const useShareHighlight = (postId: string) => {
  const state = useSelectorFor(video.selectors.selectShareState, postId);
  const highlight = useAnimatedValue(0);
  useEffect(() => {
    if (state > 0) {
      timing(highlight, { toValue: state, duration: 1000 }).start();
    }
  }, [state, highlight]);
  return highlight;
};

export function PostShareButton({ postId }: Props) {
  const { navigate } = useNavigation();
  const message = useSelectorFor(selectors.selectShareMessage, postId);
  const { context } = useOnPressTrackingContext();
  const highlight = useShareHighlight(postId);
  return message ? (
    <ShareIconButton
      highlight={highlight}
      onPress={() => navigate('ShareMedia', { postId, context, message })}
    />
  ) : null;
}

type PosterProps = Props & {
  inUserProfile: boolean;
  /** The preview was opened from this very profile. */
  goBackOnAvatar: boolean;
};

export function PostPosterAvatar({ postId, inUserProfile, goBackOnAvatar }: PosterProps) {
  const { navigate, goBack } = useNavigation();
  const { bottomInset } = useLayout();
  const { context, origin = context } = useOnPressTrackingContext();
  const userId = useSelectorFor(selectors.selectUser, postId) || '';
  const url = useSelectorFor(user.selectors.selectImage, userId);
  const blurHash = useSelectorFor(user.selectors.selectBlurHash, userId);
  const name = useSelectorFor(user.selectors.selectUsername, userId);
  const showTooltip = useSelectorFor(tooltips.selectors.selectShowUserProfileTooltipOnFeed, postId);
  const dismiss = useAction(tooltips.creators.dismissTooltip);
  const open = useDebounceCallback(() => {
    if (goBackOnAvatar) {
      goBack();
      return;
    }
    const params = { userId, context: TRACKING_CONTEXT.POST_PIC, origin };
    navigate({ routeName: 'UserProfile', params, key: userId });
    if (showTooltip) {
      dismiss();
    }
  }, [userId, goBackOnAvatar]);
  return (
    <PosterAvatarButton
      url={url}
      blurHash={blurHash}
      bottomInset={bottomInset}
      inUserProfile={inUserProfile}
      // A post can come without its author.
      onPress={userId ? open : undefined}
      showTooltip={showTooltip}
      label={name ?? undefined}
    />
  );
}

const styles = StyleSheet.create({
  count: { marginTop: -2, lineHeight: 10 },
});
