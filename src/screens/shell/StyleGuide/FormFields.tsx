/*
 * Displays the form controls in their various states, from bare inputs to complete forms. The bare
 * inputs share a local string, while the text and choice fields each hang on a form object whose
 * named fields hold the values, so two controls given the same name show the same value.
 * Submitting sends nothing: the text form merely waits, and the choice form has an empty handler.
 */
import { type ReactNode, useState } from 'react';
import { t } from '@/i18n/t';
import { DarkField, Field } from '@/ui/Field/Field';
import { FormCheckbox, FormChoice, FormRadio, FormSelect } from '@/ui/Form/choiceFields';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { SubmitButton } from '@/ui/Form/SubmitButton';
import { TouchableInput } from '@/ui/Form/TouchableInput';
import { useForm } from '@/ui/Form/useForm';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';
import { StepTitle } from '@/ui/StepTitle/StepTitle';
import { Input } from '@/ui/TextInput/Input';
import { PasswordInput } from '@/ui/TextInput/PasswordInput';
import { EMAIL_BASE_VALIDATOR, required, USERNAME_VALIDATOR } from '@/utils/validators';

/**
 * The first and last inputs share one string, so typing in either fills both. The middle two set
 * their value after the spread, which overrides the shared one and holds them in their state,
 * though their changes still go to the shared string.
 */
export function Fields() {
  const [value, setValue] = useState('');
  const field = { value, onChangeText: setValue };
  return (
    <>
      <Input {...field} placeholder="E-mail" />
      <Input {...field} value="ann@mivo.test" hasResetButton />
      <Input {...field} value="ann@" hasError />
      <Input {...field} Component={PasswordInput} placeholder="Password" />
    </>
  );
}

/**
 * Resolves after the given number of milliseconds and never rejects.
 */
const wait = (time: number) => new Promise(resolve => setTimeout(resolve, time));

/** Text fields in their states. Submit the form to see the errors. */
export function TextFields() {
  // Validation on mount together with the touched marks lets the e-mail and name fields show their
  // result from the start. The username is empty and not marked as touched, so its error is left
  // for later. Fields without a rule, such as city, are there for their looks.
  const form = useForm({
    initialValues: {
      email: 'ann@mivo.con',
      password: 'secret',
      username: '',
      name: 'Ann Miller',
      city: 'Boston',
      state: 'MA',
      birthday: '07 Mar 1994',
      street: '',
      hint: '',
    },
    rules: {
      email: EMAIL_BASE_VALIDATOR,
      username: USERNAME_VALIDATOR,
      name: required(),
    },
    initialTouched: { email: true, name: true },
    validateOnMount: true,
    // The promise keeps the submission pending for a second, long enough to see the button while
    // it waits.
    onSubmit: () => wait(1000),
  });
  return (
    <>
      <Form>
        <StepTitle>{t('login.claimCredits')}</StepTitle>
        <DarkField label="Email">
          <FormTextField
            field={form.field('email')}
            keyboardType="email-address"
            autoComplete="email"
            hasResetButton
          />
        </DarkField>
        <DarkField label="Password">
          <FormTextField
            field={form.field('password')}
            Component={PasswordInput}
            autoComplete="current-password"
            rightButtonAccessibilityLabel="Show the password"
          />
        </DarkField>
        <DarkField label="Username">
          <FormTextField
            field={form.field('username')}
            touchOnChange
            placeholder="Tap to type"
            placeholderWhenFocused="4 to 20 letters"
          />
        </DarkField>
        <Field label="Name">
          <FormTextField field={form.field('name')} hasValidTick hasResetButton />
        </Field>
        <DarkField label="Address">
          <FormTextField
            field={form.field('street')}
            autoInput
            placeholder="eg. Mullholand Drive 12"
          />
        </DarkField>
        <DarkField label="City">
          <FormTextField field={form.field('city')} hasLoader />
        </DarkField>
        <DarkField label="State">
          <FormTextField field={form.field('state')} disabled />
        </DarkField>
        <DarkField label="Date of birth">
          <TouchableInput field={form.field('birthday')} onPress={() => {}} />
        </DarkField>
        <DarkField label="Instructions">
          <FormTextField field={form.field('hint')} multiline placeholder="Hint..." />
        </DarkField>
      </Form>
      <SubmitButton form={form}>{t('login.submit')}</SubmitButton>
    </>
  );
}

/**
 * Uses each label as its own value: options('Inches') gives [{ label: 'Inches', value: 'Inches'
 * }]. Initial values elsewhere must therefore repeat the label exactly to select anything.
 */
const options = (...labels: readonly string[]) => labels.map(label => ({ label, value: label }));

const UNITS = options('Inches', 'Centimeters');
/**
 * The order matters, since one field below takes only the first three and so leaves out 'Shoes'.
 */
const CLOTHES = options('Dresses', 'Jeans', 'Knitwear', 'Shoes');
/**
 * Only the first has a subtitle, which shows a choice with and without one.
 */
const GENDERS = [
  { value: 'women', label: 'Women', subtitle: 'Dresses, jeans and more' },
  { value: 'men', label: 'Men' },
];

/** Fields that offer their values. */
export function ChoiceFields(): ReactNode {
  // The empty size matches no option, which leaves room for the placeholder. The arrays are typed
  // as readonly lists of strings, so that other choices than the initial ones fit and no one
  // changes them in place.
  const form = useForm({
    initialValues: {
      unit: 'Inches',
      gender: 'women',
      styles: ['Jeans'] as readonly string[],
      size: '',
      favourites: ['Dresses', 'Shoes'] as readonly string[],
      shipping: true,
      billing: false,
    },
    onSubmit: () => {},
  });
  // The segmented controls are not tied to the form: their value is fixed and their handler does
  // nothing, so a press does not move the selection. The radio field above them uses the same
  // options but does follow the form.
  const unit = { options: UNITS, value: 'Inches', onChange: () => {} };
  return (
    <Form>
      <FormRadio field={form.field('unit')} options={UNITS} />
      <SegmentedControl {...unit} monochromatic />
      <SegmentedControl {...unit} colorful />
      <FormChoice field={form.field('gender')} options={GENDERS} />
      <FormChoice
        field={form.field('styles')}
        options={CLOTHES.slice(0, 3)}
        multiple
        numColumns={2}
        small
      />
      <Field label="Size">
        <FormSelect field={form.field('size')} options={UNITS} placeholder="Select a size" />
      </Field>
      <Field label="Favourites">
        <FormSelect field={form.field('favourites')} options={CLOTHES} multiple />
      </Field>
      <FormCheckbox field={form.field('shipping')} text="Default shipping address" />
      <FormCheckbox field={form.field('billing')} text="Default billing address" />
      <FormCheckbox field={form.field('shipping')} text="Default shipping address" disabled />
      <FormCheckbox field={form.field('billing')} text="Default billing address" disabled />
    </Form>
  );
}
