import { StyleSheet } from 'react-native';
import { FiltersItem } from '@/components/search/filters/FiltersItem';
import { useFilterNavigation } from '@/hooks/search/filterNavigation';
import { useSelectSearchFilter } from '@/hooks/search/filterOptions';
import { useFilterJoinedText } from '@/hooks/search/filters';
import { SIZE_FIELDS_LABELS, type SizeField } from '@/state/discover/filterKeys';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { DarkField } from '@/ui/Field/Field';
import { Icon } from '@/ui/Icon/Icon';
import { SemiBoldText } from '@/ui/Text/Text';

/** The chosen sizes of one kind, if the list has products of that kind. */
export function SizeFieldRow({ field }: { field: SizeField }) {
  const label = SIZE_FIELDS_LABELS[field];
  const text = useFilterJoinedText(field);
  const open = useFilterNavigation('FiltersSizeChoose', { field });
  const color = useTheme(COLORS.grey4, COLORS.light);
  return (
    useSelectSearchFilter(field).length > 0 && (
      <DarkField label={label} style={styles.field}>
        <FiltersItem
          accessibilityLabel={text ? `${label}, ${text}` : label}
          onPress={open}
          style={styles.row}
        >
          <SemiBoldText numberOfLines={1} style={styles.text}>
            {text}
          </SemiBoldText>
          <Icon name="chevronRight2" size={24} color={color} />
        </FiltersItem>
      </DarkField>
    )
  );
}

const styles = StyleSheet.create({
  field: { marginBottom: 12 },
  row: { paddingHorizontal: 12, borderRadius: 4 },
  text: { flex: 1 },
});
