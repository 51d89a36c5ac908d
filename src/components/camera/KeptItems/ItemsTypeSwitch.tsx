/*
 * Lets the user choose between the current and the kept items; the caller holds the chosen value.
 */
import { StyleSheet } from 'react-native';
import { ITEMS_TYPE, type ItemsType } from '@/hooks/camera/chooseItemsTracking';
import { t } from '@/i18n/t';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';

/**
 * Made once outside the component, so the control gets the same array on each render.
 */
const itemsOptions = [
  { value: ITEMS_TYPE.CURRENT, label: t('photo.itemsType.current') },
  { value: ITEMS_TYPE.KEPT, label: t('photo.itemsType.kept') },
];

type Props = { value: ItemsType; onChange: (value: ItemsType) => void };

export function ItemsTypeSwitch(props: Props) {
  return <SegmentedControl {...props} options={itemsOptions} style={styles.control} />;
}

const styles = StyleSheet.create({ control: { margin: 20 } });
