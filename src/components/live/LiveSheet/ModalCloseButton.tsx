import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { CloseIcon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';

export function ModalCloseButton() {
  return (
    <IconButton
      Icon={CloseIcon}
      iconSize={12}
      fill={COLORS.grey4}
      accessibilityLabel={t('liveControls.close')}
      onPress={useCloseScreen()}
      style={useStyles().disc}
    />
  );
}

const useStyles = createStyles({
  disc: {
    position: 'absolute',
    top: 20,
    right: 16,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderRadius: 16,
    backgroundColor: setTheme(COLORS.grey7, COLORS.grey22),
  },
});
