import { StyleSheet } from 'react-native';
import type { FilterItem } from '@/api/records/discover';
import { ColorSwatch } from '@/components/catalogue/ColorSwatch/ColorSwatch';
import { ChosenMark, FiltersOption } from '@/components/search/filters/FiltersItem';
import { OptionListSheet } from '@/components/search/filters/OptionListSheet';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { useFilterItem } from '@/hooks/search/filters';
import { t } from '@/i18n/t';
import { color, colors } from '@/state/discover/color';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';

type Props = { item: FilterItem };

function ColorOptionRow({ item }: Props) {
  const option = useFilterItem('color', item);
  const hex = useSelectorFor(color.selectors.selectHexColor, item.value);
  return (
    <FiltersOption
      option={option}
      testID={ACCESSIBILITY.FilterColor}
      left={
        <ColorSwatch
          color={item.label}
          colorHex={hex}
          fallbackColor={COLORS.transparent}
          style={styles.swatch}
        />
      }
      right={option.isSelected && <ChosenMark />}
    />
  );
}

const renderRow = ({ item }: Props) => <ColorOptionRow item={item} />;

/** The colours are listed at once; their swatches fill in when the table of colours is there. */
export default function FiltersColors() {
  const fetchColors = useAction(colors.creators.fetch);
  useMountEffect(() => fetchColors());
  return <OptionListSheet type="color" title={t('filters.colors')} renderItem={renderRow} />;
}

const styles = StyleSheet.create({ swatch: { width: 16, height: 16, borderRadius: 8 } });
