import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import type { ButtonType } from '@/ui/Button/looks';

export const follow = 'follow';
/** A request waits for the answer of a private account. */
const pending = 'pending';
export const following = 'following';

export type FollowState = typeof follow | typeof pending | typeof following;

type Flags = { isFollowing?: unknown; isPending?: unknown };

export const getFollowStateName = ({ isFollowing, isPending }: Flags): FollowState =>
  isFollowing ? following : isPending ? pending : follow;

/** Only `true` itself counts as a set flag. */
export const getTitle = (
  isPending: unknown,
  isFollowing: unknown,
  titles: Partial<Record<FollowState, string>> = {},
) => {
  const state = getFollowStateName({
    isFollowing: isFollowing === true,
    isPending: isPending === true,
  });
  return titles[state] ?? t(`search.${state}`);
};

export const getType = (state: FollowState): ButtonType => (state === follow ? 'primary' : 'gray');

export const getBackgroundColor = (state: FollowState, link?: boolean) =>
  state === follow && !link ? COLORS.primary : COLORS.transparent;

export const getBorderColor = (state: FollowState, darkTheme: boolean, link?: boolean) => {
  if (link) {
    return COLORS.transparent;
  }
  if (state === follow) {
    return COLORS.primary;
  }
  if (!darkTheme) {
    return COLORS.grey3;
  }
  return state === following ? COLORS.outlineDarkButton : COLORS.grey9;
};
