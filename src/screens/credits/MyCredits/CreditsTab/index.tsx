import { ScrollView, View } from 'react-native';
import { OrderYourBoxCard } from '@/components/returns/OrderYourBoxCard/OrderYourBoxCard';
import { useOpenTerms } from '@/hooks/account/signIn/legalPages';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation, useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useOpenCreditsTerms } from '@/hooks/credits/useOpenCreditsTerms';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { wizardCompletion } from '@/state/onboarding/wizardCompletion';
import { COLORS } from '@/theme/colors';
import { createStyles } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { Info, RegularText, SemiBoldText } from '@/ui/Text/Text';
import { formatAmount } from '@/utils/money';
import { InfoButton } from '../../InfoButton';
import { card, page, quiet } from '../../looks';
import { CATEGORIES, CreditsCategoryCard } from './CreditsCategoryCard';

type BannerProps = { text: string; button: string; leadsTo: 'SignIn' | 'NewVerifyEmail' };

function CreditsBanner({ text, button, leadsTo }: BannerProps) {
  const styles = useStyles();
  const { navigate } = useNavigation();
  return (
    <View style={styles.banner}>
      <SemiBoldText style={styles.bannerText}>{text}</SemiBoldText>
      <Button
        size="smedium"
        contentContainerStyle={styles.bannerButton}
        onPress={() => navigate(leadsTo, { context: TRACKING_CONTEXT.FEED_CREDITS })}
      >
        {button}
      </Button>
    </View>
  );
}

function SignUpBanner() {
  return (
    <CreditsBanner
      text={t('myCredits.signUpInfo')}
      button={t('signUpBanner.button')}
      leadsTo="SignIn"
    />
  );
}

function VerifyEmailBanner() {
  return (
    <CreditsBanner
      text={t('myCredits.verifyInfo')}
      button={t('myCredits.verifyButton')}
      leadsTo="NewVerifyEmail"
    />
  );
}

function TotalCreditsHeader() {
  const styles = useStyles();
  const total = useAppSelector(auth.selectors.selectTotalCredits);
  const openTerms = useOpenCreditsTerms(TRACKING_CONTEXT.INFO_ICON);
  return (
    <View style={styles.header}>
      <SemiBoldText style={styles.label}>{t('myCredits.topLabel')}</SemiBoldText>
      <View style={styles.total}>
        <SemiBoldText fontSize={48}>{formatAmount(total) || formatAmount(0)}</SemiBoldText>
        <InfoButton subject={t('myCredits.rewards')} onPress={openTerms} />
      </View>
      <Info>{t('myCredits.bottomLabel')}</Info>
    </View>
  );
}

function TermsLine() {
  const openTerms = useOpenTerms(TRACKING_CONTEXT.BOTTOM_SECTION);
  return (
    <RegularText style={useStyles().terms}>
      {'* '}
      <SemiBoldText role="link" fontSize={10} color={COLORS.primary} onPress={openTerms}>
        {t('myCredits.clickHere1')}
      </SemiBoldText>
      {t('myCredits.clickHere2')}
    </RegularText>
  );
}

/** The credits, by how they were earned, and what is still missing to claim them. */
export function CreditsTab() {
  const styles = useStyles();
  const { bottomInset } = useLayout();
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const isVerified = useAppSelector(auth.selectors.selectIsEmailVerified);
  const isWizardCompleted = useAppSelector(wizardCompletion.selectWizardCompleted);
  const fetchMe = useAction(auth.creators.fetch);
  useOnFocus(() => {
    if (isSignedIn) {
      fetchMe();
    }
  }, [isSignedIn]);

  return (
    <View style={styles.page}>
      {isSignedIn ? !isVerified && <VerifyEmailBanner /> : <SignUpBanner />}
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottomInset }]}>
        {isSignedIn && isVerified && !isWizardCompleted ? (
          <OrderYourBoxCard
            withWrapper
            title={t('orders.titleMyCredits')}
            notAllSetText={t('orders.notAllSetMyCredits')}
            context={TRACKING_CONTEXT.MY_CREDITS}
          />
        ) : null}
        <TotalCreditsHeader />
        <SemiBoldText role="heading" fontSize={16}>
          {t('myCredits.wantMoreCredits')}
        </SemiBoldText>
        {CATEGORIES.map(category => (
          <CreditsCategoryCard key={category} category={category} />
        ))}
        <TermsLine />
      </ScrollView>
    </View>
  );
}

const useStyles = createStyles({
  page,
  content: { gap: 12, paddingTop: 16, paddingHorizontal: 16 },
  terms: { ...quiet, marginBottom: 16, fontSize: 10, lineHeight: 24 },
  header: { alignItems: 'center', gap: 4, marginTop: 12, marginBottom: 20 },
  label: { lineHeight: 20, textAlign: 'center' },
  // The figure stays in the middle: the icon and its gap are matched on the left.
  total: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 24 },
  banner: {
    ...card,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 8,
    marginHorizontal: 16,
    padding: 12,
  },
  bannerText: { flex: 1, fontSize: 12 },
  bannerButton: { paddingLeft: 16, paddingRight: 16 },
});
