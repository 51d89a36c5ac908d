/*
 * Frames a wizard step: progress bar on top, the step below it, and a Next button unless the step
 * draws its own. WizardLayout keys StepArea by progress, so a change of progress mounts a fresh
 * area, which fades in. A step with noFooter is rendered bare and can bring its own
 * WizardStepContainer, passing footer props that the layout has no way to know.
 */
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useLayout } from '@/hooks/core/layout';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { t } from '@/i18n/t';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { AnimatedProgressBar } from '@/ui/AnimatedProgressBar/AnimatedProgressBar';
import { WizardStepFooter } from './WizardStepFooter';

const FADE_DURATION = 300;

type Props = {
  /** Per cent. */
  progress: number;
  /** The step draws its own. */
  noFooter?: boolean;
  scrollEnabled: boolean;
  children: ReactNode;
};

export function WizardLayout({ progress, noFooter, scrollEnabled, children }: Props) {
  // The keyboard offset is 16 less than the inset and stops at zero: an inset of 34 gives 18, one
  // of 10 gives 0.
  const { bottomInset } = useLayout();
  return (
    <KeyboardAvoidingView bottomInset={Math.max(0, bottomInset - 16)} style={styles.fill}>
      <AnimatedProgressBar progress={Math.max(0, progress)} label={t('wizard.progress')} />
      <StepArea key={progress} fadesIn={progress > 0}>
        {noFooter ? (
          children
        ) : (
          <WizardStepContainer scrollEnabled={scrollEnabled}>{children}</WizardStepContainer>
        )}
      </StepArea>
    </KeyboardAvoidingView>
  );
}

function StepArea({ fadesIn, children }: { fadesIn: boolean; children: ReactNode }) {
  // The start value is read at mount only, so the fade depends on the key above. At zero progress
  // the area starts opaque and 1 to 1 shows no change.
  const opacity = useSharedValue(fadesIn ? 0 : 1);
  useMountEffect(() => opacity.set(withTiming(1, { duration: FADE_DURATION })));
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={[styles.fill, fade]}>{children}</Animated.View>;
}

/**
 * Taken from the footer itself, so a prop added there can be passed here as well.
 */
type ContainerProps = ComponentProps<typeof WizardStepFooter> & {
  scrollEnabled?: boolean;
  children: ReactNode;
};

/** A step's questions, which scroll, over its Next button. */
export function WizardStepContainer({ scrollEnabled, children, ...footer }: ContainerProps) {
  return (
    <>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        scrollEnabled={scrollEnabled}
        contentContainerStyle={styles.content}
      >
        {children}
      </ScrollView>
      <WizardStepFooter {...footer} />
    </>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingTop: 24, paddingHorizontal: 16 },
});
