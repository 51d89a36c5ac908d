import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { openURL } from '@/platform/links/openURL';
import { app } from '@/state/shell/app';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';
import { BoldText, RegularText } from '@/ui/Text/Text';

/** The server no longer supports this version: the only way on is the app store. */
export default function AppUpdate() {
  const themed = useStyles();
  const storeUrl = useAppSelector(app.selectors.selectStoreUrl);
  const openStore = useDebounceCallback(() => {
    if (storeUrl) {
      void openURL(storeUrl);
    }
  }, [storeUrl]);
  return (
    <BottomSheetModal>
      <BoldText role="heading" fontSize={22} style={styles.title}>
        {t('appUpdate.title')}
      </BoldText>
      <RegularText style={[styles.description, themed.description]}>
        {t('appUpdate.description')}
      </RegularText>
      <Button size="large" onPress={openStore} style={styles.button}>
        {t('appUpdate.cta')}
      </Button>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  title: { marginBottom: 16, paddingHorizontal: 16, textAlign: 'center' },
  description: { marginBottom: 24, paddingHorizontal: 40, lineHeight: 24, textAlign: 'center' },
  button: { width: 176, marginHorizontal: 16 },
});

const useStyles = createStyles({
  description: { color: setTheme(COLORS.grey5, COLORS.white) },
});
