import { type ComponentType, useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Carousel, type CarouselHandle } from '@/components/Carousel/Carousel';
import { BackArrowButton } from '@/components/IconButton/BackArrowButton';
import { LogoHeader } from '@/components/Logo/LogoHeader';
import { StyledModal } from '@/components/StyledModal/StyledModal';
import { useUnmountEffect } from '@/hooks/navigation';
import { useAction, useAppSelector } from '@/hooks/store';
import { STEPS_ORDER, type Step, signIn } from '@/state/account/signIn';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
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

  const carousel = useRef<CarouselHandle>(null);
  const index = STEPS_ORDER.indexOf(step);
  useEffect(() => {
    Keyboard.dismiss();
    carousel.current?.snapToItem(index);
  }, [index]);

  return (
    <View style={useStyles().screen}>
      <StyledModal
        headerLeft={index > 0 ? BackToPreviousStep : undefined}
        enableScrollToInput={false}
        paddingHorizontal={0}
      >
        <LogoHeader />
        <Carousel
          innerRef={carousel}
          data={STEPS_ORDER}
          renderItem={name => {
            const StepComponent = STEPS_COMPONENTS[name];
            return (
              <View style={fixed.slide}>
                <StepComponent mivoStep={step} />
              </View>
            );
          }}
          scrollEnabled={false}
          inactiveSlideOpacity={0}
          keyboardShouldPersistTaps="handled"
        />
      </StyledModal>
    </View>
  );
}

function BackToPreviousStep() {
  const step = useAppSelector(signIn.selectors.selectStep);
  const setStep = useAction(signIn.creators.setStep);
  const previous = STEPS_ORDER[STEPS_ORDER.indexOf(step) - 1];
  return <BackArrowButton onPress={() => previous && setStep(previous)} />;
}

const fixed = StyleSheet.create({ slide: { paddingHorizontal: 20 } });

const useStyles = createStyles({
  screen: { flex: 1, backgroundColor: setTheme(COLORS.white, COLORS.background) },
});
