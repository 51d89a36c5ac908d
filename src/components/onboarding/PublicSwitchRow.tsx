import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { SemiBoldText } from '@/ui/Text/Text';
import { ToggleSwitch } from '@/ui/ToggleSwitch/ToggleSwitch';

/** Whether other people see these preferences on the customer's profile. */
export function PublicSwitchRow(toggle: ComponentProps<typeof ToggleSwitch>) {
  const label = t('editSizes.publicLabel');
  return (
    <View style={styles.row}>
      <SemiBoldText fontSize={12} style={styles.label}>
        {label}
      </SemiBoldText>
      <ToggleSwitch accessibilityLabel={label} {...toggle} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 16, minHeight: 40 },
  label: { flex: 1 },
});
