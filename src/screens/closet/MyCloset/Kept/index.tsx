import { SourcedClosetItemList } from '@/components/closet/ClosetItemList/ClosetItemList';
import { useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { closetKept } from '@/state/closet/closetKept';
import type { ListEntry } from '@/ui/List/List';
import { EmptyBox } from '../EmptyBox';
import { KeptRow } from './KeptRow';

const kept = closetKept.selectors;

export function ClosetKeptPage() {
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  return isSignedIn ? <ClosetKeptList /> : <ClosetKeptEmpty marginTop={12} />;
}

const ClosetKeptEmpty = ({ marginTop = 0 }) => (
  <EmptyBox
    title={t('virtualCloset.keptItems.emptyTitle')}
    text={t('virtualCloset.keptItems.emptyText')}
    marginTop={marginTop}
  />
);

const renderRow = ({ item }: ListEntry<string>) => <KeptRow closetId={item} />;

function ClosetKeptList() {
  const fetchKept = useAction(closetKept.creators.fetch);
  useOnFocus(() => fetchKept());
  return (
    <SourcedClosetItemList
      data={useAppSelector(kept.selectItems)}
      renderItem={renderRow}
      arePostsLoading={useAppSelector(kept.selectIsUnfetched)}
      isMoreLoading={useAppSelector(kept.selectIsMoreLoading)}
      onEndReached={useOnEndReached()}
      ListEmptyComponent={ClosetKeptEmpty}
    />
  );
}

const useOnEndReached = () => {
  const fetchMore = useAction(closetKept.creators.fetchMore);
  const pagination = useAppSelector(kept.selectPagination);
  const canGoOn = useAppSelector(
    state => !kept.selectIsLastPage(state) && kept.selectLoading(state) === false,
  );
  return useDebounceCallback(() => {
    if (canGoOn) {
      fetchMore({ data: { pagination } });
    }
  }, [pagination]);
};
