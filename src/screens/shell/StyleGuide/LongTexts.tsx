/*
 * Fills the shared components with more text than fits, to show how each one wraps, cuts or grows.
 * One long sentence and one set of clothing options feed nearly all of them, and the handlers do
 * nothing, so the values stay fixed. There is no state: what is on screen depends on the constants
 * and the translated error texts.
 */
import { StyleSheet, View } from 'react-native';
import { Toast } from '@/components/shell/Notification/Toast';
import { t } from '@/i18n/t';
import { Button } from '@/ui/Button/Button';
import { CheckboxRow } from '@/ui/Checkbox/CheckboxRow';
import { Choice } from '@/ui/Choice/Choice';
import { ConfirmDialog } from '@/ui/ConfirmDialog/ConfirmDialog';
import { Field } from '@/ui/Field/Field';
import { BackArrowButton } from '@/ui/IconButton/BackArrowButton';
import { IconSection } from '@/ui/IconSection/IconSection';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { SectionHeader } from '@/ui/SectionHeader/SectionHeader';
import { SegmentedControl } from '@/ui/SegmentedControl/SegmentedControl';
import { Select } from '@/ui/Select/Select';
import { Input } from '@/ui/TextInput/Input';

/**
 * Should stay longer than a line on the widest screen of interest, or the parts below no longer
 * show what they are here for.
 */
const LONG = 'Everything that people who dress like you have kept this week';

/**
 * Label and value are the same text, so a selected value must be spelled exactly like its label.
 */
const options = (...labels: readonly string[]) => labels.map(label => ({ label, value: label }));

const CLOTHES = options('Dresses', 'Jumpsuits and rompers', 'Knitwear, cardigans and sweaters');

/**
 * Kept outside the component so that the header gets the same component type on each render.
 */
const Back = () => <BackArrowButton onPress={() => {}} />;
const ignore = () => {};

/** What becomes of each part when there is more to say than room. */
export function LongTexts() {
  // Spread first wherever it is used, so that a control can replace the options: the first
  // segmented control does so with three short labels, and the next keeps the long ones for
  // comparison. The select is given all the values at once, which makes its text as long as it can
  // be. The inputs pass a message as their error instead of a plain true.
  const choice = { options: CLOTHES, onChange: ignore };
  return (
    <>
      <View style={styles.wide}>
        <ScreenHeader title={LONG} headerLeft={Back} />
        <SectionHeader title={LONG} onPress={ignore} />
      </View>
      <IconSection title={LONG} info="When you follow people, you will see their looks here" />
      <Button isLoading>{LONG}</Button>
      <Button size="smedium">{LONG}</Button>
      <Input value="ann" hasError={t('form.usernameInvalid')} />
      <Input value={LONG} hasError={t('form.emailIsNotAllowed')} hasResetButton />
      <Field label={LONG}>
        <Select<string> {...choice} multiple value={CLOTHES.map(({ value }) => value)} />
      </Field>
      <SegmentedControl
        {...choice}
        value="Trending"
        options={options('Trending', 'New arrivals', 'On sale')}
      />
      <SegmentedControl {...choice} value="Dresses" />
      <Choice {...choice} multiple value={['Dresses']} numColumns={2} small />
      <CheckboxRow text={LONG} checked onPress={ignore} />
      <Toast notice={{ title: LONG, body: LONG, icon: 'UPDATE' }} onClose={ignore} />
      <ConfirmDialog
        title={LONG}
        subtitle={LONG}
        confirmText="Cancel the upload"
        cancelText="Keep uploading my video"
        onConfirm={ignore}
        onClose={ignore}
      />
    </>
  );
}

/**
 * Lets the headers reach 16 past their container on both sides.
 */
const styles = StyleSheet.create({ wide: { marginHorizontal: -16 } });
