import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { useAuthenticatedAction } from '@/hooks/account/authenticated';
import { useSelectorFor } from '@/hooks/core/store';
import { useUserFollow, useUserUnfollow } from '@/hooks/social/follow';
import { t } from '@/i18n/t';
import { askToConfirm } from '@/platform/alert';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { Button } from '@/ui/Button/Button';
import { SemiBoldText } from '@/ui/Text/Text';
import { getRoundNumber } from '@/utils/roundNumber';

const context = TRACKING_CONTEXT.CUSTOM_BOX;

/** Follows the box's creator, and shows how many do. */
export function BoxFollowButton({ userId }: { userId: string }) {
  const { isMe, isFollowing, follow } = useUserFollow({ userId, context });
  const { unfollow } = useUserUnfollow({ userId });
  const name = useSelectorFor(user.selectors.selectFullName, userId) ?? '';
  const count = useSelectorFor(user.selectors.selectFollowersCount, userId);

  const askToUnfollow = async () => {
    if (await askToConfirm({ title: t('followButton.unfollowConfirmation', { name }) })) {
      unfollow();
    }
  };
  const toggle = useAuthenticatedAction(() => (isFollowing ? askToUnfollow() : follow()), context);
  if (isMe) {
    return null;
  }
  return (
    <Button
      size="small"
      type={isFollowing ? 'dimmedDark' : 'dimmed'}
      borderColor={COLORS.grey12}
      LeftIcon={isFollowing ? FollowedUserIcon : AddUserIcon}
      accessibilityLabel={`${isFollowing ? t('search.following') : t('search.follow')} ${name}`}
      testID={ACCESSIBILITY.FollowButton}
      onPress={toggle}
      style={styles.button}
      contentContainerStyle={styles.content}
    >
      <SemiBoldText fontSize={10}>{getRoundNumber(count)}</SemiBoldText>
    </Button>
  );
}

const PERSON = 'M15 7a5 5 0 1 0-10 0 5 5 0 1 0 10 0M1 23c0-5 4-8.5 9-8.5s9 3.5 9 8.5z';

function PersonWith({ mark }: { mark: string }) {
  return (
    <Svg width={16} height={16} viewBox="0 0 27 24" aria-hidden>
      <Path d={PERSON} fill={COLORS.white} />
      <Path
        d={mark}
        fill="none"
        stroke={COLORS.white}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  );
}

const AddUserIcon = () => <PersonWith mark="M22 4v8M18 8h8" />;
const FollowedUserIcon = () => <PersonWith mark="M18 8l3 3 5-6" />;

const styles = StyleSheet.create({
  button: { height: 30, minWidth: 100, borderRadius: 15 },
  content: { paddingLeft: 16 },
});
