import { useMemo } from 'react';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { userFriends } from '@/state/social/userFriends';
import { FriendsView } from './FriendsView';

const listLimit = 20;

const { selectors, creators } = userFriends;

/** A person's followers, or those whom they follow. */
export default function Friends() {
  const type = useNavigationParam('Friends', 'type') ?? 'followers';
  const userId = useNavigationParam('Friends', 'userId');
  const [fetch, fetchMore] = useActions([creators.fetch, creators.fetchMore]);
  const ids = useAppSelector(state => selectors.selectItems(state, userId, type));
  const hasFailed = useAppSelector(state => selectors.selectHasFailedToLoad(state, userId, type));
  const isLoading =
    (useAppSelector(state => selectors.selectIsLoading(state, userId, type)) ?? true) || hasFailed;
  const isLastPage = useAppSelector(state => selectors.selectIsLastPage(state, userId, type));

  const load = () => {
    if (userId) {
      fetch({ data: { type, user: userId, limit: listLimit } });
    }
  };
  useLoad(load, [type, userId], hasFailed);
  const onEndReached = () => {
    if (userId && !isLastPage) {
      fetchMore({ data: { type, user: userId, limit: listLimit, last: ids.at(-1) } });
    }
  };

  // A follow puts somebody first whom a page may bring as well.
  const data = useMemo(() => [...new Set(ids)], [ids]);
  return (
    <FriendsView
      type={type}
      data={data}
      isLoading={isLoading}
      onEndReached={isLoading ? undefined : onEndReached}
    />
  );
}
