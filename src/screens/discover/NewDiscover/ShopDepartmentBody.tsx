import { useDispatch } from 'react-redux';
import { ShopSectionSlider } from '@/components/discover/Section/ShopSectionSlider';
import { useOnFocus } from '@/hooks/core/navigation';
import { useGetState, useSelectorFor } from '@/hooks/core/store';
import { useFirstAnswer } from '@/hooks/discover/useFirstAnswer';
import { getGroupKey } from '@/state/discover/query';
import type { ShopSection } from '@/state/discover/sections';
import { shopTabs } from '@/state/discover/shopTabs';
import { departmentSliders } from '@/state/discover/sliderLists';
import { List, type ListEntry } from '@/ui/List/List';
import { indexKeyExtractor } from '@/utils/lists';
import { type BodyProps, useListProps } from './bodyProps';
import { useChosenTab, useShopPreferences } from './useShopSearch';

const { creators, selectors } = departmentSliders;

const placeholders = ['collection', 'collection', 'liveFittingRoomGroup'] as const;

const DepartmentSectionsPlaceholder = () =>
  placeholders
    .map((type, index) => ({ key: String(index), type }))
    .map(section => <ShopSectionSlider key={section.key} section={section} isLoading />);

const renderSection = ({ item }: ListEntry<ShopSection>) => <ShopSectionSlider section={item} />;

/** The rows of a department. The live department is fetched at each return, as its shows change. */
export function ShopDepartmentBody(props: BodyProps) {
  const tab = useChosenTab();
  const departmentId = tab?.meta?.departmentId ?? '';
  const data = { departmentId, ...tab?.filters, ...useShopPreferences() };
  const groupKey = getGroupKey(data);
  const isAwaited = useFirstAnswer(departmentSliders, data, groupKey);

  const getState = useGetState();
  const dispatch = useDispatch();
  useOnFocus(() => {
    const isLive = shopTabs.selectors.selectIsDepartmentLive(getState(), tab?.value);
    if (isLive && !selectors.selectItemLoading(getState(), groupKey)) {
      dispatch(creators.fetch({ data }));
    }
  }, [groupKey]);

  return (
    <List
      {...useListProps(props)}
      data={useSelectorFor(selectors.selectSections, groupKey)}
      renderItem={renderSection}
      keyExtractor={indexKeyExtractor}
      ListHeaderComponent={isAwaited ? DepartmentSectionsPlaceholder : null}
    />
  );
}
