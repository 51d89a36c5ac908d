import { createContext, useContext, useState } from 'react';
import { View } from 'react-native';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { InputView, type InputViewProps } from './InputView';

type Eye = { isHidden: boolean; toggle: () => void; accessibilityLabel?: string };

const EyeContext = createContext<Eye>({ isHidden: true, toggle: () => {} });

/** For the `Component` of a text field: hides the text until the customer wants to see it. */
export function PasswordInput({ rightButtonAccessibilityLabel, ...input }: InputViewProps) {
  const [isHidden, setIsHidden] = useState(true);
  const eye = {
    isHidden,
    toggle: () => setIsHidden(!isHidden),
    accessibilityLabel:
      rightButtonAccessibilityLabel ?? t(isHidden ? 'passwordField.show' : 'passwordField.hide'),
  };
  return (
    <EyeContext value={eye}>
      <InputView
        autoComplete="password"
        {...input}
        secureTextEntry={isHidden}
        RightIcon={EyeButton}
      />
    </EyeContext>
  );
}

function EyeButton({ testID }: { testID: string }) {
  const { isHidden, toggle, accessibilityLabel } = useContext(EyeContext);
  return (
    <IconButton
      Icon={isHidden ? OpenEye : CrossedEye}
      fill={useTheme(COLORS.grey4, COLORS.light)}
      accessibilityLabel={accessibilityLabel}
      onPress={toggle}
      testID={testID}
    />
  );
}

function OpenEye({ fill = COLORS.grey4 }: { fill?: string }) {
  return <Icon name="eye" size={24} color={fill} />;
}

function CrossedEye({ fill = COLORS.grey4 }: { fill?: string }) {
  const styles = useStyles();
  return (
    <View>
      <OpenEye fill={fill} />
      <View style={[styles.stroke, { backgroundColor: fill }]} />
    </View>
  );
}

const useStyles = createStyles({
  stroke: {
    position: 'absolute',
    left: 1,
    top: 10,
    width: 22,
    height: 4,
    borderRadius: 2,
    transform: [{ rotate: '45deg' }],
    // A gap between the stroke and the eye.
    borderBottomWidth: 2,
    borderBottomColor: setTheme(COLORS.white, COLORS.background),
  },
});
