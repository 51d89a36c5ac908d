import { useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { t } from '@/i18n/t';
import { order } from '@/state/orders/order';
import { SUMMARY_LIST_TYPES, type SummaryListType } from '@/state/orders/summaryLists';
import { ACCESSIBILITY } from '@/theme/ids';
import { LabelTabs } from '@/ui/LabelTabs/LabelTabs';

const { KEEPING, RETURNING } = SUMMARY_LIST_TYPES;

type Props = { listType: SummaryListType; setListType: (type: SummaryListType) => void };

/** Chooses between what is kept of the route's order and what goes back. */
export function SummaryTabs({ listType, setListType }: Props) {
  const kept = useOrderSelector(order.selectors.selectKeptCount);
  const returned = useOrderSelector(order.selectors.selectReturnedCount);
  const toTab = (type: SummaryListType, label: string, testID: string) => ({
    label,
    testID,
    active: type === listType,
    onPress: () => setListType(type),
  });
  return (
    <LabelTabs
      items={[
        toTab(KEEPING, t('summary.keeping', { count: kept }), ACCESSIBILITY.SummaryNavbarKeeping),
        toTab(
          RETURNING,
          t('summary.returning', { count: returned }),
          ACCESSIBILITY.SummaryNavbarReturning,
        ),
      ]}
    />
  );
}
