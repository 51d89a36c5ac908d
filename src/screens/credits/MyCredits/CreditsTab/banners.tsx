import { View } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { createStyles } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { SemiBoldText } from '@/ui/Text/Text';
import { card } from '../../looks';

type Props = { text: string; button: string; leadsTo: 'SignIn' | 'NewVerifyEmail' };

function CreditsBanner({ text, button, leadsTo }: Props) {
  const styles = useStyles();
  const { navigate } = useNavigation();
  return (
    <View style={styles.banner}>
      <SemiBoldText style={styles.text}>{text}</SemiBoldText>
      <Button
        size="smedium"
        contentContainerStyle={styles.button}
        onPress={() => navigate(leadsTo, { context: TRACKING_CONTEXT.FEED_CREDITS })}
      >
        {button}
      </Button>
    </View>
  );
}

export function SignUpBanner() {
  return (
    <CreditsBanner
      text={t('myCredits.signUpInfo')}
      button={t('signUpBanner.button')}
      leadsTo="SignIn"
    />
  );
}

export function VerifyEmailBanner() {
  return (
    <CreditsBanner
      text={t('myCredits.verifyInfo')}
      button={t('myCredits.verifyButton')}
      leadsTo="NewVerifyEmail"
    />
  );
}

const useStyles = createStyles({
  banner: {
    ...card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 8,
    marginHorizontal: 16,
    padding: 12,
  },
  text: { flex: 1, fontSize: 12 },
  button: { paddingLeft: 16, paddingRight: 16 },
});
