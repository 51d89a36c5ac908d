import { ScrollView, StyleSheet } from 'react-native';
import type { PickupBody } from '@/api/records/orders';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import {
  DATE_FORMAT,
  PICK_UP_TIME_INTERVALS,
  pickupAddress,
  pickupDate,
  pickupTime,
} from '@/state/returns/pickup';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Field } from '@/ui/Field/Field';
import { FormSelect } from '@/ui/Form/choiceFields';
import type { Form as FormOf } from '@/ui/Form/createForm';
import { Form } from '@/ui/Form/Form';
import { SubmitButton } from '@/ui/Form/SubmitButton';
import { TouchableInput } from '@/ui/Form/TouchableInput';
import { useField } from '@/ui/Form/useForm';
import { Icon } from '@/ui/Icon/Icon';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { format } from '@/utils/dateTexts';
import { PickupAddressPicker } from './PickupAddressPicker';

type Props = { form: FormOf<PickupBody>; onDayPress: () => void };

export function PickUpView({ form, onDayPress }: Props) {
  const { bottomInset } = useLayout();
  const day = format(useField(form.field(pickupDate)).value ?? '', DATE_FORMAT);
  return (
    <ScreenHeader title={t('pickUp.title')} headerLeft={BackButton}>
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottomInset || 24 }]}>
        <Form>
          <PickupAddressPicker onChange={form.field(pickupAddress).set} />
          <Field label={t('pickUp.date')}>
            <TouchableInput
              field={form.field(pickupDate)}
              value={day}
              accessibilityLabel={`${t('pickUp.date')}: ${day}`}
              RightIcon={CalendarIcon}
              onPress={onDayPress}
            />
          </Field>
          <Field label={t('pickUp.time')}>
            <FormSelect field={form.field(pickupTime)} options={PICK_UP_TIME_INTERVALS} />
          </Field>
        </Form>
        <SubmitButton form={form} style={styles.submit}>
          {t('pickUp.submit')}
        </SubmitButton>
      </ScrollView>
    </ScreenHeader>
  );
}

const CalendarIcon = () => (
  <Icon name="menuCalendar" size={24} color={useTheme(COLORS.dark, COLORS.white)} />
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 24, paddingHorizontal: 16 },
  submit: { marginTop: 'auto' },
});
