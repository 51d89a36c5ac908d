import { UserClosetProductGrid } from '@/components/catalogue/ProductGrid/UserClosetProductGrid';
import { EmptyClosetIcon } from '@/components/social/ProfileDrawings/ProfileDrawings';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useLoad } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { userProfileCloset } from '@/state/closet/userProfileCloset';
import { EmptyState } from '@/ui/EmptyState/EmptyState';
import { ProfileContentList } from './ProfileContentList';
import { useOfProfile, useProfileId } from './profileUser';

const limit = 20;

const { selectors, creators } = userProfileCloset;

const EmptyCloset = () => <EmptyState Icon={EmptyClosetIcon} text={t('profile.emptyCloset')} />;

export function UserClosetTab() {
  const userId = useProfileId();
  const isLinkPending = !!useNavigationParam('UserProfile', 'hash');
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const [fetch, fetchMore] = useActions([creators.fetch, creators.fetchMore]);
  const items = useOfProfile(selectors.selectItems);
  const isFetched = useOfProfile(selectors.selectIsFetched);
  const isLoading = useOfProfile(selectors.selectItemLoading);
  const isLastPage = useOfProfile(selectors.selectIsLastPage);

  const load = () => {
    if (isSignedIn && userId) {
      fetch({ data: { limit, userId } });
    }
  };
  useLoad(load, [], useOfProfile(selectors.selectItemHasFailedToLoad));
  const onEndReached = () => {
    const last = items.at(-1);
    if (!isLastPage && !isLoading && last && userId) {
      fetchMore({ data: { last, limit, userId } });
    }
  };

  return (
    <ProfileContentList
      GridComponent={UserClosetProductGrid}
      data={isLinkPending ? undefined : items}
      isLoading={!isFetched}
      isLoadingMore={useOfProfile(selectors.selectIsMoreLoading)}
      onEndReached={onEndReached}
      ListEmpty={isFetched ? EmptyCloset : null}
    />
  );
}
