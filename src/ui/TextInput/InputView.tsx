import { type ComponentType, type ReactElement, type Ref, useId } from 'react';
import {
  type StyleProp,
  TextInput,
  type TextInputInstance,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { COLORS } from '@/theme/colors';
import { FONTS } from '@/theme/fonts';
import { noFocusRing } from '@/theme/fragments';
import { INPUT_RIGHT_ICON_SUFFIX } from '@/theme/testProps';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { useFieldLabel } from '@/ui/Field/label';
import { Icon } from '@/ui/Icon/Icon';
import { Loader } from '@/ui/Loader/Loader';
import { RegularText } from '@/ui/Text/Text';
import { GooglePlacesAutoInput, type OnAddressSelect } from './GooglePlacesAutoInput';
import { InputResetButton } from './InputResetButton';

export type InputDrawingProps = Omit<TextInputProps, 'style' | 'editable' | 'allowFontScaling'> & {
  name?: string;
  inputRef?: Ref<TextInputInstance>;
  /** Styles the box. */
  style?: StyleProp<ViewStyle>;
  /** Styles the text in the box. */
  inputStyle?: StyleProp<TextStyle>;
  disabled?: boolean;
  /** The message, or only that there is one. */
  hasError?: string | boolean;
  /** The message is shown elsewhere; the box only turns red. */
  hideInlineError?: boolean;
  placeholderWhenFocused?: string;
  LeftIcon?: ComponentType<{ isFocused: boolean }>;
  RightIcon?: ComponentType<{ testID: string }>;
  RightButton?: ComponentType;
  ResetButton?: ComponentType<{ onClick: () => void }>;
  /** Proposes street addresses while one is typed. */
  autoInput?: boolean;
  onAddressSelect?: OnAddressSelect;
  /** Names the button of a `PasswordInput` that shows and hides the text. */
  rightButtonAccessibilityLabel?: string;
};

export type InputViewProps = InputDrawingProps & {
  isFocused?: boolean;
  showValidTick?: boolean;
  showResetButton?: boolean;
  showLoader?: boolean;
  onResetField?: () => void;
};

/** Draws a text field in its box. What it shows is worked out by `Input`. */
export function InputView({
  name: _name,
  rightButtonAccessibilityLabel: _buttonLabel,
  inputRef,
  style,
  inputStyle,
  disabled = false,
  autoInput = false,
  onAddressSelect,
  hasError = false,
  hideInlineError = false,
  placeholder,
  placeholderWhenFocused,
  LeftIcon,
  RightIcon,
  RightButton,
  ResetButton = InputResetButton,
  isFocused = false,
  showValidTick = false,
  showResetButton = false,
  showLoader = false,
  onResetField = () => {},
  accessibilityLabel,
  ...textField
}: InputViewProps): ReactElement {
  const styles = useStyles();
  const errorId = useId();
  const label = useFieldLabel();
  const placeholderColor = useTheme(COLORS.inputPlaceholder, COLORS.grey5);
  const selectionColor = useTheme(COLORS.selectionTextInput, COLORS.white);
  const message = typeof hasError === 'string' ? hasError : undefined;
  const { multiline, testID = '' } = textField;
  const hasMessage = !!message && !hideInlineError;
  const isAboveMessage = hasMessage && !multiline;
  const settings: Omit<TextInputProps, 'onPress'> = {
    placeholderTextColor: placeholderColor,
    selectionColor,
    autoCorrect: false,
    autoCapitalize: 'none',
    underlineColorAndroid: 'transparent',
    accessibilityLabel: accessibilityLabel ?? label,
    accessibilityHint: message,
    ...textField,
    placeholder: (isFocused && placeholderWhenFocused) || placeholder,
    editable: !disabled,
    allowFontScaling: false,
    style: [
      styles.text,
      multiline && styles.multilineText,
      disabled && styles.disabledText,
      isAboveMessage && styles.textAboveMessage,
      inputStyle,
      noFocusRing,
    ],
  };
  // Only browsers know these attributes. Phones read the message from `accessibilityHint`.
  const errorState = { 'aria-invalid': !!hasError, 'aria-describedby': message && errorId };
  const resetButton = showResetButton && <ResetButton onClick={onResetField} />;
  return (
    <View
      style={[
        styles.box,
        multiline && styles.multilineBox,
        isAboveMessage && styles.boxAboveMessage,
        disabled && styles.disabledBox,
        isFocused && styles.focusedBox,
        hasError && styles.wrongBox,
        style,
      ]}
    >
      {LeftIcon && (
        <View>
          <LeftIcon isFocused={isFocused} />
        </View>
      )}
      {autoInput ? (
        <GooglePlacesAutoInput
          {...settings}
          {...errorState}
          inputRef={inputRef}
          onPress={onAddressSelect}
          rightButton={resetButton}
        />
      ) : (
        <TextInput {...settings} {...errorState} ref={inputRef} />
      )}
      {!autoInput && resetButton}
      {showValidTick && <Icon name="tick" size={24} color={COLORS.darkGreen} />}
      {showLoader && <Loader />}
      {RightIcon && <RightIcon testID={`${testID}${INPUT_RIGHT_ICON_SUFFIX}`} />}
      {RightButton && <RightButton />}
      {hasMessage && (
        <RegularText id={errorId} accessibilityLiveRegion="polite" style={styles.error}>
          {message}
        </RegularText>
      )}
    </View>
  );
}

/** The height of an error message. The text moves up by as much, and the box keeps its height. */
const MESSAGE_HEIGHT = 10;

const useStyles = createStyles({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: setTheme(COLORS.lightGray, COLORS.grey17),
    backgroundColor: setTheme(COLORS.white, COLORS.background),
  },
  boxAboveMessage: { paddingBottom: MESSAGE_HEIGHT },
  multilineBox: { paddingTop: 10, paddingBottom: 15 },
  disabledBox: { backgroundColor: setTheme(COLORS.transparent, COLORS.background) },
  focusedBox: { borderColor: setTheme(COLORS.lightBlue, COLORS.white) },
  wrongBox: { borderColor: COLORS.red },
  text: {
    flex: 1,
    // A browser's field is 20 letters wide unless it may shrink.
    minWidth: 0,
    minHeight: 50,
    paddingVertical: 0,
    fontSize: 14,
    fontFamily: FONTS.regular,
    color: setTheme(COLORS.dark, COLORS.white),
  },
  multilineText: { lineHeight: 17, textAlignVertical: 'top' },
  textAboveMessage: { minHeight: 50 - MESSAGE_HEIGHT },
  disabledText: { color: setTheme(COLORS.disabledInputText, COLORS.white) },
  error: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    fontSize: 10,
    lineHeight: MESSAGE_HEIGHT,
    textAlign: 'right',
    color: COLORS.red,
  },
});
