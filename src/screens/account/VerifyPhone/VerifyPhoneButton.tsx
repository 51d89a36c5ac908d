import { useEffect } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { CONTENT_SPACING } from '@/config/phoneVerification';
import { useAppSelector } from '@/hooks/core/store';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { Button } from '@/ui/Button/Button';

type Props = {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  /** Once it is, the keyboard makes room for the button. */
  isNumberValid?: boolean;
  testID: string;
};

export function VerifyPhoneButton({
  title,
  disabled = false,
  isNumberValid = false,
  ...button
}: Props) {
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

const styles = StyleSheet.create({ button: { marginHorizontal: CONTENT_SPACING } });
