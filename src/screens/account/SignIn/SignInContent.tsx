import { type ComponentType, useEffect } from 'react';
import { Keyboard, View } from 'react-native';
import { shouldSaveVerticalSpace } from '@/config/screen';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { STEPS_ORDER, type Step, signIn } from '@/state/account/signIn';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { BackArrowButton } from '@/ui/IconButton/BackArrowButton';
import { LogoHeader } from '@/ui/Logo/LogoHeader';
import { StepCarousel } from '@/ui/StepCarousel/StepCarousel';
import { StyledModal } from '@/ui/StyledModal/StyledModal';
import { LoginStep } from './LoginStep';
import { RegisterStep } from './RegisterStep';
import { StartStep } from './StartStep';

const STEPS_COMPONENTS: Readonly<Record<Step, ComponentType<{ mivoStep: Step }>>> = {
  START: StartStep,
  LOGIN: LoginStep,
  REGISTER: RegisterStep,
};

/** The way into an account, step by step. Any screen can hold it. */
export function SignInContent() {
  const step = useAppSelector(signIn.selectors.selectStep);
  useUnmountEffect(useAction(signIn.creators.reset));

  useEffect(Keyboard.dismiss, [step]);

  const styles = useStyles();
  return (
    <View style={styles.screen}>
      <StyledModal headerLeft={BackToPreviousStep} paddingHorizontal={0}>
        <View style={shouldSaveVerticalSpace && styles.tightLogo}>
          <LogoHeader />
        </View>
        <StepCarousel
          steps={STEPS_ORDER}
          current={step}
          components={STEPS_COMPONENTS}
          stepProps={{ mivoStep: step }}
        />
      </StyledModal>
    </View>
  );
}

function BackToPreviousStep() {
  const step = useAppSelector(signIn.selectors.selectStep);
  const setStep = useAction(signIn.creators.setStep);
  const previous = STEPS_ORDER[STEPS_ORDER.indexOf(step) - 1];
  return previous ? <BackArrowButton onPress={() => setStep(previous)} /> : null;
}

const useStyles = createStyles({
  // The logo has wide margins of its own.
  tightLogo: { marginVertical: -24 },
  screen: { flex: 1, backgroundColor: setTheme(COLORS.white, COLORS.background) },
});
