import { type ReactNode, useEffect } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { CONTENT_SPACING } from '@/config/phoneVerification';
import { shouldSaveVerticalSpace } from '@/config/screen';
import { useAppSelector } from '@/hooks/core/store';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { Button } from '@/ui/Button/Button';

type ButtonProps = {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  /** A valid number closes the keyboard, which covers the button. */
  isNumberValid?: boolean;
  testID: string;
};

type Props = {
  /** Stands in the corner above the step. Without it the step begins at the same height. */
  header?: ReactNode;
  button: ButtonProps;
  children: ReactNode;
};

/** A step of the phone check, over the button that leads on. */
export function VerifyPhoneStepLayout({ header, button, children }: Props) {
  return (
    <View>
      <View style={styles.header}>{header}</View>
      {children}
      <SubmitStepButton {...button} />
    </View>
  );
}

function SubmitStepButton({
  title,
  disabled = false,
  isNumberValid = false,
  ...button
}: ButtonProps) {
  const isLoading = useAppSelector(phoneCredentials.selectors.selectLoading);
  useEffect(() => {
    if (isNumberValid) {
      Keyboard.dismiss();
    }
  }, [isNumberValid]);
  return (
    <Button
      {...button}
      size="large"
      type={disabled ? 'dimmedDarkDisabled' : 'primary'}
      fullyDisabled={disabled}
      isLoading={isLoading}
      style={styles.button}
    >
      {title}
    </Button>
  );
}

const styles = StyleSheet.create({
  header: { height: 50, marginBottom: shouldSaveVerticalSpace ? 0 : 16, alignItems: 'flex-end' },
  button: { marginHorizontal: CONTENT_SPACING },
});
