import { LiveSheet, SheetList } from '@/components/live/LiveSheet/LiveSheet';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { live } from '@/state/live/live';
import { idKeyExtractor } from '@/utils/lists';
import { ItemsInStreamRow } from './ItemsInStreamRow';

/** All products of a show, for a viewer to buy from. */
export default function ItemsInStream() {
  const liveId = useNavigationParam('ItemsInStream', 'liveId') ?? '';
  return (
    <LiveSheet title={t('stream.itemsInStream')}>
      <SheetList
        data={useSelectorFor(live.selectors.selectItemsInStream, liveId)}
        keyExtractor={idKeyExtractor}
        renderItem={({ item }) => (
          <ItemsInStreamRow liveId={liveId} productId={item.id} sizelessSku={item.sizelessSku} />
        )}
      />
    </LiveSheet>
  );
}
