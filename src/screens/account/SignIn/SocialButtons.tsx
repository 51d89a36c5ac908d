import { registerApple, registerFacebook, registerGoogle } from '@/api/endpoints/account';
import {
  APPLE_PROVIDER,
  type AuthType,
  FACEBOOK_PROVIDER,
  GOOGLE_PROVIDER,
} from '@/hooks/account/session/constants';
import { useSocialSignIn } from '@/hooks/account/signIn/useSocialSignIn';
import { t } from '@/i18n/t';
import { socialSignIn } from '@/platform/socialSignIn';
import type { AppleProof, SocialProvider, TokenProof } from '@/platform/socialSignIn/types';
import { COLORS } from '@/theme/colors';
import { FONTS } from '@/theme/fonts';
import { useTheme } from '@/theme/theme';
import { AppleLogo, FacebookLogo, GoogleLogo } from './logos';
import { PillButton } from './PillButton';

type Props<Proof> = { provider: SocialProvider<Proof>; type: AuthType };

function AppleButton(props: Props<AppleProof>) {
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

function GoogleButton(props: Props<TokenProof>) {
  const signIn = useSocialSignIn({ ...props, network: GOOGLE_PROVIDER, request: registerGoogle });
  return <PillButton Icon={GoogleLogo} label={t('register.withGoogle')} onPress={signIn} />;
}

function FacebookButton(props: Props<TokenProof>) {
  const signIn = useSocialSignIn({
    ...props,
    network: FACEBOOK_PROVIDER,
    request: registerFacebook,
  });
  return <PillButton Icon={FacebookLogo} label={t('register.withFacebook')} onPress={signIn} />;
}

/** A button for each service that the app can reach. */
export function SocialButtons({ type }: { type: AuthType }) {
  const { apple, google, facebook } = socialSignIn;
  return (
    <>
      {apple && <AppleButton provider={apple} type={type} />}
      {google && <GoogleButton provider={google} type={type} />}
      {facebook && <FacebookButton provider={facebook} type={type} />}
    </>
  );
}
