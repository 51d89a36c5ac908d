import { ScrollView, View } from 'react-native';
import { OrderYourBoxCard } from '@/components/returns/OrderYourBoxCard/OrderYourBoxCard';
import { useOpenTerms } from '@/hooks/account/signIn/legalPages';
import { useLayout } from '@/hooks/core/layout';
import { useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { wizardCompletion } from '@/state/onboarding/wizardCompletion';
import { COLORS } from '@/theme/colors';
import { createStyles } from '@/theme/theme';
import { RegularText, SemiBoldText } from '@/ui/Text/Text';
import { page, quiet } from '../../looks';
import { SignUpBanner, VerifyEmailBanner } from './banners';
import { CreditsCategoryCard } from './CreditsCategoryCard';
import { CATEGORIES } from './categories';
import { TotalCreditsHeader } from './TotalCreditsHeader';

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
});
