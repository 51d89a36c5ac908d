import { LiveShowsGrid } from '@/components/discover/LiveShowsGrid/LiveShowsGrid';
import { SourceContextProvider, shopSource } from '@/hooks/catalogue/cartSource';
import { useNewDiscoverMoreScreen } from '@/hooks/discover/useNewDiscoverMoreScreen';
import { _liveType } from '@/state/discover/constants';

export default function NewDiscoverMoreLives() {
  const list = useNewDiscoverMoreScreen(_liveType);
  return (
    <SourceContextProvider value={shopSource}>
      <LiveShowsGrid
        title={list.title}
        data={list.data}
        isLoading={list.isAwaited}
        isMoreLoading={list.isMoreLoading}
        onEndReached={list.onEndReached}
        shopGroupKey={list.groupKey}
      />
    </SourceContextProvider>
  );
}
