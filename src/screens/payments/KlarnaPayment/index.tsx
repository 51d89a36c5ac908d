import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { KlarnaPayInFourButton } from '@/components/payments/PayWithButton';
import { IS_IOS } from '@/config/build';
import { KLARNA_MODAL_HEIGHT } from '@/config/layout';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { KlarnaView } from '@/platform/klarna';
import type { KlarnaHandle } from '@/platform/klarna/types';
import { authorizeKlarnaOrder } from '@/state/payments/authorizeKlarnaOrder';
import { requestOrder } from '@/state/payments/requestOrder';
import { COLORS } from '@/theme/colors';
import { LightThemeProvider } from '@/theme/theme';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { ScrollView } from '@/ui/ScrollView/ScrollView';

/** Klarna's offer for the order that was just asked for. The summary handles the server's answer. */
export default function KlarnaPayment() {
  const close = useCloseScreen();
  const { show } = useNotification();
  const clientSecret = useNavigationParam('KlarnaPayment', 'clientSecret') ?? '';
  const orderId = useAppSelector(requestOrder.selectors.selectOrderId);
  const category = useAppSelector(requestOrder.selectors.selectKlarnaCategory);
  const authorize = useAction(authorizeKlarnaOrder.creators.fetch);
  const view = useRef<KlarnaHandle>(null);
  const [isBusy, setIsBusy] = useState(true);

  const fail = () => {
    setIsBusy(false);
    show({ title: t('defaultError') });
  };
  const onAuthorized = (authorizationToken: string | undefined) => {
    if (!authorizationToken || !orderId) {
      setIsBusy(false);
    } else if (close()) {
      // Klarna may answer a second tap too: only the first token closes the sheet and is sent.
      authorize({
        data: { orderId, authorizationToken },
        onSuccess: ({ success }) => success || fail(),
      });
    }
  };
  return (
    <LightThemeProvider>
      <BottomSheetModal style={styles.sheet}>
        <View style={styles.offer}>
          <ScrollView>
            <KlarnaView
              ref={view}
              clientToken={clientSecret}
              category={category}
              onLoaded={() => setIsBusy(false)}
              onAuthorized={onAuthorized}
              onError={fail}
            />
          </ScrollView>
        </View>
        <KlarnaPayInFourButton
          isLoading={isBusy}
          onPress={() => {
            setIsBusy(true);
            view.current?.authorize();
          }}
        />
      </BottomSheetModal>
    </LightThemeProvider>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 16, rowGap: 24, backgroundColor: COLORS.white },
  offer: {
    alignSelf: 'stretch',
    ...(IS_IOS ? { height: KLARNA_MODAL_HEIGHT } : { maxHeight: KLARNA_MODAL_HEIGHT }),
  },
});
