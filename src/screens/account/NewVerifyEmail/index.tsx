import { useState } from 'react';
import { StyleSheet, TouchableHighlight, type TouchableHighlightProps, View } from 'react-native';
import { resendCode } from '@/api/endpoints/account';
import { getIsResponseOk } from '@/api/responses';
import { OpenEmailButton } from '@/components/account/OpenEmailButton/OpenEmailButton';
import { hitSlop } from '@/config/constants';
import { useMountEffect, useOnChange } from '@/hooks/core/lifecycle';
import {
  useNavigateAfterGoBack,
  useNavigation,
  useNavigationParam,
  useOnFocus,
} from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useNotification } from '@/hooks/shell/notices';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { IconSection } from '@/ui/IconSection/IconSection';
import { StepPicture } from '@/ui/StepPicture/StepPicture';
import { StyledModal } from '@/ui/StyledModal/StyledModal';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { TouchableOpacity, type TouchableOpacityProps } from '@/ui/Touchable/TouchableOpacity';
import { getErrorMessage } from '@/utils/errors';

const Picture = () => <StepPicture name="email" />;

function Highlight({ activeOpacity: _, ...touchable }: TouchableOpacityProps) {
  return (
    <TouchableHighlight
      accessibilityRole="button"
      underlayColor={useTheme(COLORS.lowOpacityBlack, COLORS.lowOpacityWhite)}
      {...(touchable as TouchableHighlightProps)}
    />
  );
}

function ResendVerificationButton() {
  const { show } = useNotification();
  const [isResending, setIsResending] = useState(false);
  const resend = useDebounceCallback(async () => {
    setIsResending(true);
    const response = await resendCode();
    setIsResending(false);
    show({
      title: getIsResponseOk(response)
        ? t('newVerifyEmail.resendSuccess')
        : getErrorMessage(response, t('newVerifyEmail.resendError')),
    });
  });
  // The dark variant would be unreadable on a dark page.
  const type = useTheme('dimmedDark', 'white');
  return (
    <Button size="large" type={type} outline component={Highlight} onPress={resend}>
      {t(isResending ? 'newVerifyEmail.resending' : 'newVerifyEmail.resend')}
    </Button>
  );
}

/** Asks the customer to follow the link that we sent, and closes once that has happened. */
export default function NewVerifyEmail() {
  const { navigate } = useNavigation();
  const close = useCloseScreen();
  const navigateAfterGoBack = useNavigateAfterGoBack();
  const context = useNavigationParam('NewVerifyEmail', 'context');
  const email = useAppSelector(auth.selectors.selectEmail);

  const trackTapped = useTappedEvent();
  useMountEffect(() => {
    const from = context ?? TRACKING_CONTEXT.ORDERS_PAGE;
    trackTapped(ACTION_NAMES.VERIFY_EMAIL_LOADED, { context: from }, true);
  });

  const fetchUser = useAction(auth.creators.fetch);
  useOnFocus(() => fetchUser());

  const isVerified = useAppSelector(auth.selectors.selectIsEmailVerified);
  useOnChange(isVerified, wasVerified => {
    if (wasVerified === false && isVerified) {
      close();
      if (context === TRACKING_CONTEXT.ORDERS_PAGE) {
        navigate('Wizard');
      }
    }
  });

  return (
    <StyledModal>
      <IconSection
        Icon={Picture}
        title={t('newVerifyEmail.title')}
        info={t('newVerifyEmail.info')}
        style={styles.section}
      />
      <SemiBoldText style={styles.email}>{email}</SemiBoldText>
      <View style={styles.row}>
        <RegularText fontSize={12}>{t('newVerifyEmail.wrongAddress')}</RegularText>
        <TouchableOpacity
          activeOpacity={0.2}
          hitSlop={hitSlop}
          onPress={() => navigateAfterGoBack('ChangeEmail')}
        >
          <SemiBoldText fontSize={12} color={COLORS.primary}>
            {t('newVerifyEmail.change')}
          </SemiBoldText>
        </TouchableOpacity>
      </View>
      <View style={styles.buttons}>
        <OpenEmailButton />
        <ResendVerificationButton />
      </View>
    </StyledModal>
  );
}

const styles = StyleSheet.create({
  section: { marginTop: 32, marginBottom: 4 },
  email: { textAlign: 'center' },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 4, marginTop: 16, marginBottom: 32 },
  buttons: { gap: 12 },
});
