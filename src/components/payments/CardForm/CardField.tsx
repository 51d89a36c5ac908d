import { type ReactNode, useContext } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useOnChange } from '@/hooks/core/lifecycle';
import { COLORS } from '@/theme/colors';
import { DarkField } from '@/ui/Field/Field';
import { FormContext } from '@/ui/Form/Form';
import { FormTextField, type FormTextFieldProps } from '@/ui/Form/FormTextField';
import { useField } from '@/ui/Form/useForm';
import { Icon } from '@/ui/Icon/Icon';
import { InputResetButton } from '@/ui/TextInput/InputResetButton';

type Props = Omit<FormTextFieldProps, 'style'> & {
  label: string;
  /** So many characters fill the field: the focus moves on, unless it shows an error. */
  fullLength?: number;
  /** Drawn over the field, such as a button at its end. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export function CardField({ label, fullLength, children, style, ...input }: Props) {
  const { name } = input.field;
  const { value, error, touched } = useField(input.field);
  const form = useContext(FormContext);
  const isComplete = value?.length === fullLength && !(touched && error);
  useOnChange(isComplete, () => isComplete && form?.order.moveOn(name));
  return (
    <DarkField label={label} style={style}>
      <FormTextField
        keyboardType="number-pad"
        hasResetButton
        ResetButton={FieldResetButton}
        RightIcon={value && !error ? Tick : undefined}
        {...input}
      />
      {children}
    </DarkField>
  );
}

const Tick = () => <Icon name="tick" size={20} color={COLORS.darkGreen} />;

const FieldResetButton = ({ onClick }: { onClick: () => void }) => (
  <InputResetButton onClick={onClick} size={9} style={circle} />
);

const circle = {
  width: 18,
  height: 18,
  alignItems: 'center',
  justifyContent: 'center',
  borderWidth: 1,
  borderRadius: 9,
  borderColor: COLORS.grey4,
} as const;
