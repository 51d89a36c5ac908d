import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { registerApple, registerFacebook, registerGoogle } from '@/api/endpoints/account';
import {
  APPLE_PROVIDER,
  type AuthType,
  FACEBOOK_PROVIDER,
  GOOGLE_PROVIDER,
  LOGIN_AUTH_TYPE,
} from '@/hooks/account/session/constants';
import { useAction } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { socialSignIn } from '@/platform/socialSignIn';
import type { AppleProof, SocialProvider, TokenProof } from '@/platform/socialSignIn/types';
import { STEPS, signIn } from '@/state/account/signIn';
import { COLORS } from '@/theme/colors';
import { FONTS } from '@/theme/fonts';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { StepTitle } from '@/ui/StepTitle/StepTitle';
import { RegularText, SemiBoldText, type TextProps } from '@/ui/Text/Text';
import { AppleLogo, EnvelopeIcon, FacebookLogo, GoogleLogo } from './logos';
import { useSocialSignIn } from './useSocialSignIn';

type PillProps = {
  label: string;
  Icon?: ComponentType;
  onPress: () => void;
  testID?: string;
  borderColor?: string;
  labelStyle?: TextProps['style'];
};

/** One of the ways to sign in. */
function PillButton({ label, labelStyle, borderColor, ...button }: PillProps) {
  const themedBorder = useTheme(COLORS.grey4, COLORS.outlineDarkButton);
  return (
    <Button
      {...button}
      size="large"
      type="transparent"
      outline
      borderColor={borderColor ?? themedBorder}
      style={styles.pill}
    >
      <SemiBoldText style={labelStyle}>{label}</SemiBoldText>
    </Button>
  );
}

type SocialProps<Proof> = { provider: SocialProvider<Proof>; type: AuthType };

function AppleButton(props: SocialProps<AppleProof>) {
  const signIn = useSocialSignIn({ ...props, network: APPLE_PROVIDER, request: registerApple });
  return (
    <PillButton
      Icon={AppleLogo}
      label={t('register.withApple')}
      labelStyle={{ fontFamily: FONTS.system }}
      borderColor={useTheme(COLORS.black, COLORS.white)}
      onPress={signIn}
    />
  );
}

function GoogleButton(props: SocialProps<TokenProof>) {
  const signIn = useSocialSignIn({ ...props, network: GOOGLE_PROVIDER, request: registerGoogle });
  return <PillButton Icon={GoogleLogo} label={t('register.withGoogle')} onPress={signIn} />;
}

function FacebookButton(props: SocialProps<TokenProof>) {
  const signIn = useSocialSignIn({
    ...props,
    network: FACEBOOK_PROVIDER,
    request: registerFacebook,
  });
  return <PillButton Icon={FacebookLogo} label={t('register.withFacebook')} onPress={signIn} />;
}

/** A button for each service that the app can reach. */
function SocialButtons({ type }: { type: AuthType }) {
  const { apple, google, facebook } = socialSignIn;
  return (
    <>
      {apple && <AppleButton provider={apple} type={type} />}
      {google && <GoogleButton provider={google} type={type} />}
      {facebook && <FacebookButton provider={facebook} type={type} />}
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

/** The ways to sign in. */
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
  pill: { marginBottom: 12 },
});
