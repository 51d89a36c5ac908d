import { useState } from 'react';
import { IS_ANDROID } from '@/config/build';
import { TOP_OFFSET_MODAL } from '@/config/layout';
import { screenHeight, screenWidth } from '@/config/screen';
import { useNavigationParam } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { WebView } from '@/platform/webView';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { RegularText } from '@/ui/Text/Text';

/** URLs also come from chats and brands, and some schemes would run code inside the app. */
const isWebPage = (uri: string) => /^https?:\/\//i.test(uri);

/** Any page of the web, in a sheet. */
export default function WebViewModal() {
  const styles = useStyles();
  const uri = useNavigationParam('WebView', 'source')?.uri ?? '';
  // On iOS a page shows as a white flash until it has loaded.
  const [isVisible, setIsVisible] = useState(IS_ANDROID);
  return (
    <BottomSheetModal style={styles.sheet}>
      {isWebPage(uri) ? (
        <WebView
          uri={uri}
          onLoadEnd={() => setIsVisible(true)}
          style={[styles.page, isVisible ? styles.visible : styles.hidden]}
        />
      ) : (
        <RegularText style={styles.refused}>{t('defaultError')}</RegularText>
      )}
    </BottomSheetModal>
  );
}

const background = { backgroundColor: setTheme(COLORS.white, COLORS.grey32) };

const useStyles = createStyles({
  sheet: {
    ...background,
    height: '100%',
    paddingTop: 0,
    paddingHorizontal: 0,
    paddingBottom: 0,
    overflow: 'hidden',
  },
  // Not quite opaque: Android may crash when it clips an opaque page to round corners.
  page: { ...background, flex: 1, opacity: 0.99 },
  visible: { minHeight: screenHeight - TOP_OFFSET_MODAL, width: screenWidth },
  hidden: { minHeight: 0, width: 0 },
  refused: { padding: 48, textAlign: 'center' },
});
