import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { streamWizard } from '@/state/live/streamWizard';
import { getSteps } from '@/state/live/wizardSteps';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { BackArrowButton } from '@/ui/IconButton/BackArrowButton';
import { Title } from '@/ui/Text/Text';
import { useBackTapped, useCloseTapped } from './tracking';

const { creators, selectors } = streamWizard;

/** The sheet of one page, with the ways back and out. It goes by the wizard's stored step. */
export function WizardStepFrame({ children }: { children: ReactNode }) {
  const { bottomInset } = useLayout();
  const step = useAppSelector(selectors.selectStep);
  const stepId = getSteps(useAppSelector(selectors.selectScheduled))[step];
  const [setStep, resetStep] = useActions([creators.setStep, creators.resetStep]);
  const trackBack = useBackTapped(stepId);
  const trackClose = useCloseTapped(stepId);
  const back = () => {
    trackBack();
    setStep(step - 1);
  };
  const close = () => {
    trackClose();
    resetStep();
  };
  return (
    <KeyboardAvoidingView bottomInset={bottomInset} style={styles.page}>
      <BottomSheetModal withCloseButton onClosePress={close} style={styles.sheet}>
        {step > 0 && <BackArrowButton onPress={back} style={styles.back} />}
        {children}
      </BottomSheetModal>
    </KeyboardAvoidingView>
  );
}

type TitleProps = { children?: string | null; RightComponent?: ComponentType };

export function WizardStepTitle({ children, RightComponent }: TitleProps) {
  return (
    <View style={styles.titleRow}>
      {!!children && (
        <Title role="heading" numberOfLines={2} style={styles.title}>
          {children}
        </Title>
      )}
      {RightComponent && <RightComponent />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  sheet: { alignItems: 'stretch' },
  back: {
    position: 'absolute',
    top: 20,
    left: 16,
    zIndex: 10,
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
  },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    marginBottom: 25,
    marginHorizontal: 24,
  },
  title: { flexShrink: 1 },
});
