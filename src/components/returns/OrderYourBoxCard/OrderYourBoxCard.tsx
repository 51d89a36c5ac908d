import { View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { wizardCompletion } from '@/state/onboarding/wizardCompletion';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { Divider } from '@/ui/Divider/Divider';
import { IconSection } from '@/ui/IconSection/IconSection';
import { RegularText, Title } from '@/ui/Text/Text';
import { SmallWizardProgressRing, WizardProgressRing } from './WizardProgressRing';

const STEPS = ([1, 2, 3, 4, 5] as const).map(step => t(`orders.howItWorks.step${step}Description`));

function HowItWorksSteps() {
  const styles = useStyles();
  return (
    <View style={styles.steps}>
      <Title role="heading" style={styles.stepsTitle}>
        {t('orders.howItWorks.title')}
      </Title>
      {STEPS.map(text => (
        <View key={text} style={styles.step}>
          <View style={styles.dot} />
          <RegularText style={styles.stepText}>{text}</RegularText>
        </View>
      ))}
    </View>
  );
}

const TEXTS = {
  notStarted: { title: 'orders.notAllSet', label: 'orders.letsGetStarted' },
  inProgress: { title: 'orders.inProgress', label: 'orders.continue' },
  completed: { title: 'orders.allSet', label: 'orders.orderMivoBox' },
} as const;

/** With a progress so near to one half, the bubble that names it stands out above the ring. */
const NEAR_THE_TOP = 0.19;

type Props = {
  showHowItWorks?: boolean;
  /** Draws a border around the card, and a smaller ring. */
  withWrapper?: boolean;
  showProgress?: boolean;
  title?: string;
  /** Replaces the info line, and shows only before the wizard is begun. `true` leaves it out. */
  notAllSetText?: string | true;
  context?: string;
};

/** Says how far the customer is from a first box, and leads to the next step. */
export function OrderYourBoxCard({
  showHowItWorks = false,
  withWrapper = false,
  showProgress = true,
  title,
  notAllSetText,
  context = TRACKING_CONTEXT.ORDERS_PAGE,
}: Props) {
  const styles = useStyles();
  const { bottomInset } = useLayout();
  const { navigate } = useNavigation();
  const trackTap = useTappedEvent();
  const progress = useAppSelector(wizardCompletion.selectWizardProgress) / 100;
  const isCompleted = useAppSelector(wizardCompletion.selectWizardCompleted);
  const isEmailVerified = useAppSelector(auth.selectors.selectIsEmailVerified);

  const goOn = useDebounceCallback(() => {
    trackTap(ACTION_NAMES.ORDER_YOUR_MIVO_TAPPED, { context });
    if (isEmailVerified) {
      navigate(isCompleted ? 'MyClosetToTry' : 'Wizard');
    } else {
      navigate('NewVerifyEmail', { context });
    }
  });

  const stage = isCompleted ? 'completed' : progress > 0 ? 'inProgress' : 'notStarted';
  const info = notAllSetText
    ? stage === 'notStarted' && notAllSetText !== true && notAllSetText
    : !isCompleted && t('orders.notAllSetInfo');
  const Ring = withWrapper ? SmallWizardProgressRing : WizardProgressRing;
  const needsHeadroom = showProgress && Math.abs(progress - 0.5) <= NEAR_THE_TOP;
  return (
    <View style={[withWrapper && styles.wrapper, showHowItWorks && { marginBottom: bottomInset }]}>
      <IconSection
        Icon={showProgress ? Ring : undefined}
        title={title ?? t(TEXTS[stage].title)}
        info={info}
        smallerFont={isCompleted}
        style={needsHeadroom && styles.headroom}
      >
        <Button
          size={showHowItWorks ? 'medium' : 'smedium'}
          onPress={goOn}
          style={[styles.button, { width: showHowItWorks ? 240 : 183 }]}
        >
          {t(TEXTS[stage].label)}
        </Button>
      </IconSection>
      {showHowItWorks && (
        <>
          <Divider />
          <HowItWorksSteps />
        </>
      )}
    </View>
  );
}

const useStyles = createStyles({
  wrapper: {
    minHeight: 214,
    justifyContent: 'center',
    paddingTop: 16,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: setTheme(COLORS.grey3, COLORS.grey22),
  },
  headroom: { marginTop: 40 },
  button: { alignSelf: 'center', marginTop: 20 },
  steps: { gap: 12, paddingTop: 24, paddingHorizontal: 12 },
  stepsTitle: { fontSize: 16, marginBottom: 4 },
  step: { flexDirection: 'row', gap: 12 },
  dot: {
    width: 6,
    height: 6,
    marginTop: 7,
    borderRadius: 3,
    backgroundColor: setTheme(COLORS.dark, COLORS.light),
  },
  stepText: { flex: 1, fontSize: 13, lineHeight: 20 },
});
