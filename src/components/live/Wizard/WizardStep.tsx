import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { streamWizard } from '@/state/live/streamWizard';
import { getSteps } from '@/state/live/wizardSteps';
import { useTheme } from '@/theme/theme';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button, type ButtonProps } from '@/ui/Button/Button';
import { BackArrowButton } from '@/ui/IconButton/BackArrowButton';
import { SemiBoldText, Title } from '@/ui/Text/Text';
import { format } from '@/utils/dateTexts';
import { useBackTapped, useCloseTapped } from './tracking';

const { creators, selectors } = streamWizard;

/** The sheet around one page of the wizard. Its back arrow and its close button change the stored step. */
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

/** For the second choice of a page. */
export function WizardOutlineButton(button: ButtonProps) {
  return <Button outline type={useTheme('darkGray', 'white')} {...button} />;
}

export const SCHEDULED_DATE_FORMAT = 'MMMM dd, yyyy';
export const SCHEDULED_TIME_FORMAT = 'hh:mm aaa';

/** The day of a show above its time. Nothing for a show without one. */
export function ScheduledDate({ date }: { date: Date | string | null | undefined }) {
  return date ? (
    <View style={styles.lines}>
      <SemiBoldText>{format(date, SCHEDULED_DATE_FORMAT)}</SemiBoldText>
      <SemiBoldText>{format(date, SCHEDULED_TIME_FORMAT)}</SemiBoldText>
    </View>
  ) : null;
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
  lines: { alignItems: 'center', gap: 10, marginBottom: 25 },
});
