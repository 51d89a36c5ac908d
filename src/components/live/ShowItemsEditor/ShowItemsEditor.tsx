import { useEffect, useLayoutEffect, useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { ItemsTypeSwitch } from '@/components/camera/KeptItems/ItemsTypeSwitch';
import { KeptItemsSearchBox } from '@/components/camera/KeptItems/KeptItemsSearchBox';
import { ITEMS_TYPE, type ItemsType, trackModeSwitch } from '@/hooks/camera/chooseItemsTracking';
import { useActions, useAppSelector, useGetState, useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { live } from '@/state/live/live';
import { streamWizard } from '@/state/live/streamWizard';
import { order } from '@/state/orders/order';
import { searchKeptItems } from '@/state/orders/searchKeptItems';
import { SheetList } from '../LiveSheet/LiveSheet';
import { type EditedShow, ShowItem } from './ShowItem';

/** Loads the show, and fills an empty item list with its products. */
const useEditScheduledLive = (liveId: string) => {
  const getState = useGetState();
  const hasProducts = useSelectorFor(live.selectors.selectHasProducts, liveId);
  const [fetch, editItemsOf, setItems] = useActions([
    live.creators.fetch,
    streamWizard.creators.editItemsOf,
    streamWizard.creators.setItemsToStream,
  ]);

  useEffect(() => {
    if (liveId) {
      fetch({ data: liveId });
    }
  }, [liveId]);

  // Before the first paint, which would else tick the items of another show.
  const fill = useEvent(() => {
    editItemsOf(liveId);
    if (hasProducts && !streamWizard.selectors.selectHasItems(getState())) {
      setItems(live.selectors.selectProductsIds(getState(), liveId));
    }
  });
  useLayoutEffect(fill, [liveId, hasProducts]);
};

/** The host's items at home and those kept. A tap puts one into the show, or takes it out. */
export function ShowItemsEditor(show: EditedShow) {
  const [type, setType] = useState<ItemsType>(ITEMS_TYPE.CURRENT);
  const hasItemsWithMe = useAppSelector(order.selectors.selectHasItemsWithMe);
  const isKept = !hasItemsWithMe || type === ITEMS_TYPE.KEPT;
  const ids = useAppSelector(
    isKept ? searchKeptItems.selectors.selectItems : order.selectors.selectAllItemsWithMe,
  );
  useEditScheduledLive(show.liveId);
  const choose = (chosen: ItemsType) => {
    LayoutAnimation.easeInEaseOut();
    setType(chosen);
    trackModeSwitch(chosen);
  };
  return (
    <>
      {hasItemsWithMe ? (
        <ItemsTypeSwitch value={type} onChange={choose} />
      ) : (
        <View style={styles.gap} />
      )}
      {isKept && <KeptItemsSearchBox />}
      <SheetList
        key={isKept ? ITEMS_TYPE.KEPT : ITEMS_TYPE.CURRENT}
        data={ids}
        keyExtractor={id => id}
        renderItem={({ item }) => <ShowItem {...show} id={item} isKept={isKept} />}
      />
    </>
  );
}

const styles = StyleSheet.create({ gap: { height: 8 } });
