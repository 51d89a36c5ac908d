import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ItemsTypeSwitch } from '@/components/camera/KeptItems/ItemsTypeSwitch';
import { KeptItemsSearchBox } from '@/components/camera/KeptItems/KeptItemsSearchBox';
import { ITEMS_TYPE, type ItemsType } from '@/hooks/camera/chooseItemsTracking';
import { useLayout } from '@/hooks/core/layout';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { order } from '@/state/orders/order';
import { searchKeptItems } from '@/state/orders/searchKeptItems';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { List } from '@/ui/List/List';
import { TagItemRow } from './TagItemRow';
import { useChooseItem } from './useChooseItem';

const TOP_OFFSET = 120;

/** The customer's items, to tag one on a photo or to add one to a video review. */
export default function AllItemsTags() {
  const { screenHeight, bottomInset } = useLayout();
  const hasItemsWithMe = useAppSelector(order.selectors.selectHasItemsWithMe);
  const hasSwitch = useNavigationParam('AllItemsTags', 'withCurrentItems') && hasItemsWithMe;
  const [type, setType] = useState<ItemsType>(ITEMS_TYPE.CURRENT);
  const isKept = !hasSwitch || type === ITEMS_TYPE.KEPT;
  const ids = useAppSelector(
    isKept ? searchKeptItems.selectors.selectItems : order.selectors.selectAllItemsWithMe,
  );
  const choose = useChooseItem();
  return (
    <BottomSheetModal
      style={[styles.sheet, { height: screenHeight - TOP_OFFSET, paddingTop: hasSwitch ? 5 : 25 }]}
    >
      {hasSwitch && <ItemsTypeSwitch value={type} onChange={setType} />}
      {isKept && <KeptItemsSearchBox />}
      <List
        data={ids}
        keyExtractor={id => id}
        renderItem={({ item }) => <TagItemRow id={item} isKept={isKept} onPress={choose} />}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={{ paddingBottom: bottomInset + 16 }}
      />
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  sheet: { alignItems: 'stretch', paddingHorizontal: 0, paddingBottom: 0 },
});
