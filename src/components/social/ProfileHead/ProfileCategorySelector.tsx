import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { BOOL_MAPPING } from '@/platform/analytics/eventValues';
import { track } from '@/platform/analytics/track';
import { auth } from '@/state/account/auth';
import { user } from '@/state/social/user';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';
import { POSTS, type ProfileCategory } from './categories';

const useTrackProfileCategoryTap = () => {
  const getState = useGetState();
  const userId = useNavigationParam('UserProfile', 'userId');
  return (tap: { categoryTapped: string }) => {
    const state = getState();
    if (!userId || auth.selectors.selectIsMe(state, userId)) {
      track(ACTION_NAMES.PROFILE_CATEGORY_TAPPED, tap);
    } else {
      const isFollowing = BOOL_MAPPING[`${user.selectors.selectIsFollowing(state, userId)}`];
      track(ACTION_NAMES.USER_PROFILE_CATEGORY_TAPPED, { ...tap, isFollowing });
    }
  };
};

type Props = { categories: readonly ProfileCategory[]; style?: StyleProp<ViewStyle> };

/** Chooses the list below a profile's head. The choice lives in the route. */
export function ProfileCategorySelector({ categories, style }: Props) {
  const category = useNavigationParam('UserProfile', 'category') ?? POSTS;
  const { setParams } = useNavigation();
  const trackTap = useTrackProfileCategoryTap();
  const choose = (chosen: string) => {
    if (chosen !== category) {
      setParams({ category: chosen });
      trackTap({ categoryTapped: chosen });
    }
  };
  return (
    <SegmentedControl
      monochromatic
      options={categories}
      value={category}
      onChange={choose}
      accessibilityLabel={t('profile.categories')}
      style={[styles.band, style]}
    />
  );
}

const styles = StyleSheet.create({
  band: {
    alignSelf: 'stretch',
    paddingHorizontal: 2,
    borderRadius: 0,
    borderBottomWidth: 0,
    borderLeftWidth: 0,
    borderRightWidth: 0,
  },
});
