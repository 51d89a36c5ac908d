import { StyleSheet, View } from 'react-native';
import { LOGIN_AUTH_TYPE } from '@/hooks/account/session/constants';
import { useAction } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { STEPS, signIn } from '@/state/account/signIn';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { StepTitle } from '@/ui/StepTitle/StepTitle';
import { RegularText } from '@/ui/Text/Text';
import { EnvelopeIcon } from './logos';
import { PillButton } from './PillButton';
import { SocialButtons } from './SocialButtons';

export function StartStep() {
  const setStep = useAction(signIn.creators.setStep);
  const goToLogin = () => setStep(STEPS.LOGIN);
  return (
    <>
      <StepTitle>{t('login.claimCredits')}</StepTitle>
      <SocialButtons type={LOGIN_AUTH_TYPE} />
      <PillButton
        Icon={EnvelopeIcon}
        label={t('register.withEmail')}
        onPress={goToLogin}
        testID={ACCESSIBILITY.SignInWithEmailButton}
      />
      <Divider />
      <PillButton
        label={t('login.loginWithExisting')}
        onPress={goToLogin}
        testID={ACCESSIBILITY.SignInWithExistingButton}
      />
    </>
  );
}

function Divider() {
  const line = [styles.line, { backgroundColor: useTheme(COLORS.grey4, COLORS.grey21) }];
  return (
    <View style={styles.divider}>
      <View style={line} />
      <RegularText fontSize={12} color={useTheme(COLORS.grey6, COLORS.grey18)}>
        {t('login.or')}
      </RegularText>
      <View style={line} />
    </View>
  );
}

const styles = StyleSheet.create({
  divider: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    marginTop: 4,
    marginBottom: 16,
  },
  line: { width: 32, height: 1 },
});
