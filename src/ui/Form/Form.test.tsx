import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { DarkField } from '@/ui/Field/Field';
import { BoldText } from '@/ui/Text/Text';
import { PasswordInput } from '@/ui/TextInput/PasswordInput';
import { EMAIL_BASE_VALIDATOR } from '@/utils/validators';
import { FormCheckbox, FormChoice } from './choiceFields';
import type { Form as FormOf } from './createForm';
import { Form } from './Form';
import { FormTextField } from './FormTextField';
import { SubmitButton } from './SubmitButton';
import { useForm } from './useForm';

const SEND = 'Send';

const initialValues = {
  email: '',
  password: '',
  city: '',
  state: 'CA',
  weight: '',
  shipping: false,
  styles: ['Jeans'] as readonly string[],
};
type MockedInput = { props: TextInputProps; focus(): void };
type Draw = (form: FormOf<typeof initialValues>) => ReactNode;

const onSubmit = jest.fn();

function Screen({ draw }: { draw: Draw }) {
  const form = useForm({ initialValues, rules: { email: EMAIL_BASE_VALIDATOR }, onSubmit });
  return (
    <>
      <Form>{draw(form)}</Form>
      <SubmitButton form={form}>{SEND}</SubmitButton>
    </>
  );
}

/** A part of a form that comes on request. */
function Late({ children }: { children: ReactNode }) {
  const [isShown, setIsShown] = useState(false);
  return isShown ? children : <BoldText onPress={() => setIsShown(true)}>More</BoldText>;
}

/** Returns what reads the values that the form holds. */
function show(draw: Draw) {
  let form: Parameters<Draw>[0] | undefined;
  const drawAndKeep: Draw = shown => {
    form = shown;
    return draw(shown);
  };
  render(<Screen draw={drawAndKeep} />);
  return () => form?.getState().values;
}

test('a mistake shows once the field is left, and keeps the form from being sent', async () => {
  show(form => (
    <DarkField label="Email">
      <FormTextField field={form.field('email')} />
    </DarkField>
  ));
  const email = screen.getByLabelText('Email');
  const complaint = 'Please enter a valid email address';
  fireEvent.changeText(email, 'joe');
  expect(screen.queryByText(complaint)).toBeNull();
  fireEvent(email, 'blur');
  screen.getByText(complaint);
  await act(async () => fireEvent.press(screen.getByText(SEND)));
  expect(onSubmit).not.toHaveBeenCalled();
  fireEvent.changeText(email, 'joe@mail.test');
  expect(screen.queryByText(complaint)).toBeNull();
});

test('the return key leads through the fields that can be typed into, in the order on the screen', () => {
  const focused: unknown[] = [];
  // In tests each field is a class of its own, which React Native's types don't say.
  const { prototype } = TextInput as unknown as { prototype: MockedInput };
  const focus = jest.spyOn(prototype, 'focus').mockImplementation(function (this: MockedInput) {
    focused.push(this.props.accessibilityLabel);
  });
  show(form => (
    <>
      <FormTextField field={form.field('email')} accessibilityLabel="email" />
      <Late>
        <FormTextField field={form.field('password')} accessibilityLabel="password" />
      </Late>
      <FormTextField field={form.field('state')} accessibilityLabel="state" disabled />
      <FormTextField field={form.field('city')} accessibilityLabel="city" />
    </>
  ));
  const pressReturn = (label: string) => fireEvent(screen.getByLabelText(label), 'submitEditing');
  const keys = () => screen.UNSAFE_getAllByType(TextInput).map(input => input.props.returnKeyType);

  pressReturn('email');
  expect(keys()).toEqual(['next', 'next', 'done']);
  fireEvent.press(screen.getByText('More'));
  expect(keys()).toEqual(['next', 'next', 'next', 'done']);
  pressReturn('email');
  pressReturn('password');
  pressReturn('city');
  expect(focused).toEqual(['city', 'password', 'city']);
  focus.mockRestore();
});

test('typing draws its own field only', () => {
  const drawCity = jest.fn(() => null);
  show(form => (
    <>
      <FormTextField field={form.field('email')} accessibilityLabel="email" />
      <FormTextField field={form.field('city')} LeftIcon={drawCity} />
    </>
  ));
  drawCity.mockClear();
  fireEvent.changeText(screen.getByLabelText('email'), 'a');
  expect(drawCity).not.toHaveBeenCalled();
});

test('a typed decimal comma becomes a point', () => {
  const getValues = show(form => (
    <>
      <FormTextField
        field={form.field('weight')}
        accessibilityLabel="weight"
        keyboardType="decimal-pad"
      />
      <FormTextField field={form.field('city')} accessibilityLabel="city" />
    </>
  ));
  fireEvent.changeText(screen.getByLabelText('weight'), '1,5');
  fireEvent.changeText(screen.getByLabelText('city'), 'Boston, MA');
  expect(getValues()).toMatchObject({ weight: '1.5', city: 'Boston, MA' });
});

test('the password shows on request', () => {
  show(form => (
    <FormTextField
      field={form.field('password')}
      Component={PasswordInput}
      accessibilityLabel="password"
      rightButtonAccessibilityLabel="eye"
    />
  ));
  const isHidden = () => screen.getByLabelText('password').props.secureTextEntry;
  expect(isHidden()).toBe(true);
  fireEvent.press(screen.getByLabelText('eye'));
  expect(isHidden()).toBe(false);
  fireEvent.press(screen.getByLabelText('eye'));
  expect(isHidden()).toBe(true);
});

test('a choice refuses one value more than its limit; a box is ticked and cleared', () => {
  const onOverSelection = jest.fn();
  const options = ['Jeans', 'Shoes', 'Knitwear'].map(label => ({ label, value: label }));
  const getValues = show(form => (
    <>
      <FormChoice
        field={form.field('styles')}
        options={options}
        multiple
        selectionLimit={2}
        onOverSelection={onOverSelection}
      />
      <FormCheckbox field={form.field('shipping')} text="Default" />
    </>
  ));
  fireEvent.press(screen.getByText('Shoes'));
  fireEvent.press(screen.getByText('Knitwear'));
  expect(onOverSelection).toHaveBeenCalledTimes(1);
  expect(getValues()?.styles).toEqual(['Jeans', 'Shoes']);
  fireEvent.press(screen.getByText('Jeans'));
  expect(getValues()?.styles).toEqual(['Shoes']);

  fireEvent.press(screen.getByText('Default'));
  expect(getValues()?.shipping).toBe(true);
  fireEvent.press(screen.getByText('Default'));
  expect(getValues()?.shipping).toBe(false);
});
