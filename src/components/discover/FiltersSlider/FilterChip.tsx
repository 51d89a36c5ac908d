import { View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { SemiBoldText } from '@/ui/Text/Text';

const CloseGlyph = () => (
  <Icon name="close" size={12} color={useTheme(COLORS.grey6, COLORS.grey4)} />
);

type Props = { text: string; onRemove: () => void };

/** One chosen filter, with the button that takes it back. */
export function FilterChip({ text, onRemove }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.chip}>
      <SemiBoldText fontSize={12} numberOfLines={1} style={styles.text}>
        {text}
      </SemiBoldText>
      <IconButton
        Icon={CloseGlyph}
        accessibilityLabel={t('filters.remove', { name: text })}
        onPress={onRemove}
      />
    </View>
  );
}

const useStyles = createStyles({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minWidth: 100,
    maxWidth: 240,
    height: 30,
    marginHorizontal: 4,
    paddingLeft: 14,
    paddingRight: 10,
    borderWidth: 1,
    borderRadius: 15,
    borderColor: COLORS.highOpacityPrimary,
    backgroundColor: setTheme(COLORS.grey43, COLORS.lowOpacityPrimary),
  },
  text: { flexGrow: 1, flexShrink: 1, textAlign: 'center' },
});
