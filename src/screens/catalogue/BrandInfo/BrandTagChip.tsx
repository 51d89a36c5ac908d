import { StyleSheet, View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { ThumbImage } from '@/ui/RemoteImage/ThumbImage';
import { SemiBoldText } from '@/ui/Text/Text';

type Props = { label: string; icon?: string; active?: boolean };

export function BrandTagChip({ label, icon, active = true }: Props) {
  return (
    <View accessible aria-disabled={!active} style={[styles.chip, !active && styles.inactive]}>
      {!!icon && (
        <ThumbImage url={icon} withoutExtension resizeMode="contain" style={styles.icon} />
      )}
      <SemiBoldText fontSize={11} color={active ? COLORS.white : COLORS.veryDarkWhite}>
        {label}
      </SemiBoldText>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: 32,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: COLORS.grey21,
  },
  inactive: { opacity: 0.5 },
  icon: { width: 16, height: 16 },
});
