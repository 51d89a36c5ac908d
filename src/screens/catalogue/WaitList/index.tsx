import { useEffect, useState } from 'react';
import { useIsFamilyAwaited } from '@/hooks/catalogue/useIsFamilyAwaited';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { productSizeless } from '@/state/catalogue/productSizeless';
import { sizesWaitList, sizesWaitListRequest } from '@/state/catalogue/sizesWaitList';
import { productSize } from '@/state/closet/productSize';
import { WaitListView } from './WaitListView';

const { selectSizes, selectNegativeItemLoading } = productSizeless.selectors;

/** The ticked sizes. Each list that the server sends takes the place of what was ticked. */
const useSelection = (sizelessSku: string | undefined) => {
  const awaited = useSelectorFor(sizesWaitList.selectors.selectSizes, sizelessSku);
  const [selected, setSelected] = useState<readonly string[]>([]);
  useEffect(() => {
    if (awaited.length > 0) {
      setSelected(awaited.flatMap(size => size?.id ?? []));
    }
  }, [awaited]);
  const toggle = (id: string) =>
    setSelected(ids => (ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id]));
  return { selected, toggle };
};

/** Lets the customer choose the sold-out sizes that they want to hear of when they are back. */
export default function WaitList() {
  const { goBack } = useNavigation();
  const sizelessSku = useNavigationParam('WaitList', 'sizelessSku');
  const send = useSend(sizesWaitListRequest.creators.fetch);
  const [fetchAwaited, fetchFamily] = useActions([
    sizesWaitList.creators.fetch,
    productSizeless.creators.fetch,
  ]);
  const candidates = useAppSelector(state =>
    productSize.selectors.selectSoldOutItems(state, selectSizes(state, sizelessSku)),
  );
  const isLoading = useSelectorFor(selectNegativeItemLoading, sizelessSku);
  const isAwaited = useIsFamilyAwaited(sizelessSku);
  const isSending = useSelectorFor(
    sizesWaitListRequest.selectors.selectNegativeItemLoading,
    sizelessSku,
  );

  const load = useEvent((sku: string) => {
    fetchAwaited({ data: { sizelessSku: sku } });
    if (candidates.length === 0 && !isLoading) {
      fetchFamily({ data: sku });
    }
  });
  useEffect(() => {
    if (sizelessSku) {
      load(sizelessSku);
    }
  }, [sizelessSku]);

  const { selected, toggle } = useSelection(sizelessSku);
  const submit = async () => {
    if (!sizelessSku) {
      return;
    }
    const { kind } = await send({
      data: { sizelessSku, sizes: selected.map(itemId => ({ itemId })) },
      successNotification: { title: t('product.sizesAddedToWaitList') },
    });
    if (kind === 'done') {
      goBack();
    }
  };
  return (
    <WaitListView
      candidates={candidates}
      selected={selected}
      isLoading={isLoading || isAwaited}
      isSending={isSending}
      onToggle={toggle}
      onSubmit={submit}
    />
  );
}
