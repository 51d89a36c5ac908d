import { useNavigation, useRabbitHoleKey } from '@/hooks/core/navigation';
import type { FriendsType } from '@/state/social/userFriends';

/** The taps on a profile's counts. Each of several stacked profiles gets lists of its own. */
export const useOpenFriends = (userId: string) => {
  const { navigate } = useNavigation();
  const key = useRabbitHoleKey();
  const open = (type: FriendsType) => () =>
    navigate({ routeName: 'Friends', params: { userId, type }, key });
  return { onFollowersPress: open('followers'), onFollowingPress: open('following') };
};
