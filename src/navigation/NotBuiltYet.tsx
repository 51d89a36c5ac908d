import { CommonActions } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { TAB_BAR_LABELS } from '@/components/shell/tabs';
import { useNavigation, useRouteName } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { SCREEN_NAMES } from '@/routes/names';
import { modal, type OverlayProps } from '@/state/shell/modal';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BoldText, Info, SemiBoldText } from '@/ui/Text/Text';

/** Stands in for a screen that is still to come: its title, and the way back. */
function NotBuiltYet({ onClosePress }: OverlayProps) {
  const styles = useStyles();
  const card = useAppSelector(modal.selectors.selectModalName);
  const name = useRouteName() || card;
  const tabs: Readonly<Record<string, string>> = TAB_BAR_LABELS;
  const title = name && (tabs[name] ?? name.replace(/(?<=[a-z])(?=[A-Z0-9])/g, ' '));
  const { canGoBack, dispatch } = useNavigation();
  const goBack = () =>
    dispatch(canGoBack() ? CommonActions.goBack() : CommonActions.navigate(SCREEN_NAMES.FEED));
  return (
    <View style={styles.page}>
      <BoldText role="heading" fontSize={22}>
        {title}
      </BoldText>
      <Info>This page is still being made.</Info>
      <Pressable role="button" onPress={onClosePress ?? goBack} style={styles.button}>
        <SemiBoldText style={styles.label}>{t('accessory.back')}</SemiBoldText>
      </Pressable>
    </View>
  );
}

/** For the tables of screens: the place of one that is still to be built. */
export const notBuilt = NotBuiltYet;

const useStyles = createStyles({
  page: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    padding: 32,
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  button: {
    minWidth: 160,
    marginTop: 20,
    paddingVertical: 14,
    borderRadius: 24,
    alignItems: 'center',
    backgroundColor: setTheme(COLORS.dark, COLORS.light),
  },
  label: { color: setTheme(COLORS.light, COLORS.dark) },
});
