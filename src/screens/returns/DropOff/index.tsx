import { ScrollView, StyleSheet, View } from 'react-native';
import type { DropOffSort } from '@/api/records/orders';
import { useLayout } from '@/hooks/core/layout';
import { useSend } from '@/hooks/core/send';
import { useGetState } from '@/hooks/core/store';
import { useOrderId } from '@/hooks/orders/useOrderSelector';
import { useFinishReturn } from '@/hooks/returns/useFinishReturn';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { order } from '@/state/orders/order';
import { requestDropOff } from '@/state/returns/requests';
import { BackButton } from '@/ui/BackButton/BackButton';
import { Field } from '@/ui/Field/Field';
import type { FormOption } from '@/ui/Field/option';
import { FormSelect } from '@/ui/Form/choiceFields';
import type { Form as FormOf } from '@/ui/Form/createForm';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { SubmitButton } from '@/ui/Form/SubmitButton';
import { useForm, useFormState } from '@/ui/Form/useForm';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { getErrorMessage } from '@/utils/errors';
import { DropOffLocations, type DropOffValues } from './DropOffLocations';

const defaultSortOption: DropOffSort = 'ClosestLocation';

const sortOptions: readonly FormOption<DropOffSort>[] = [
  { value: 'ClosestLocation', label: t('dropOff.closestLocation') },
  { value: 'LatestGroundDropOffTime', label: t('dropOff.latestGroundDropOffTime') },
  { value: 'LatestAirDropOffTime', label: t('dropOff.latestAirDropOffTime') },
  { value: 'LatestCloseTime', label: t('dropOff.latestCloseTime') },
  { value: 'EarliestOpenTime', label: t('dropOff.earliestOpenTime') },
];

/** Chooses the place where the customer hands the box in. */
export default function DropOff() {
  const orderId = useOrderId();
  const getState = useGetState();
  const { show } = useNotification();
  const finishReturn = useFinishReturn();
  const book = useSend(requestDropOff.creators.fetch);

  const form = useForm<DropOffValues>({
    initialValues: {
      zipCode: order.selectors.selectPostalCode(getState(), orderId) ?? '',
      sort: defaultSortOption,
      location: undefined,
    },
    onSubmit: async ({ location }) => {
      if (!location) {
        return;
      }
      const booking = book({
        data: { orderId, location },
        onError: failure => show({ title: getErrorMessage(failure, t('pickUp.error')) }),
      });
      await finishReturn(booking);
    },
  });
  return <DropOffView form={form} />;
}

function DropOffView({ form }: { form: FormOf<DropOffValues> }) {
  const { bottomInset } = useLayout();
  const hasLocation = useFormState(form, ({ values }) => !!values.location);
  return (
    <ScreenHeader title={t('dropOff.title')} headerLeft={BackButton} noBorder>
      <View style={styles.fields}>
        <Form>
          <Field label={t('dropOff.zipCode')} style={styles.zipCode}>
            <FormTextField
              field={form.field('zipCode')}
              placeholder={t('dropOff.zipCodePlaceholder')}
              autoComplete="postal-code"
              returnKeyType="done"
              notHandleSubmitEditing
            />
          </Field>
          <FormSelect field={form.field('sort')} options={sortOptions} />
        </Form>
      </View>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        contentContainerStyle={styles.list}
      >
        <DropOffLocations form={form} />
      </ScrollView>
      <SubmitButton
        form={form}
        disabled={!hasLocation}
        style={[styles.submit, { marginBottom: bottomInset || 24 }]}
      >
        {t('dropOff.confirmDropOff')}
      </SubmitButton>
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({
  fields: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 12 },
  zipCode: { marginBottom: 12 },
  list: { flexGrow: 1, gap: 12, paddingHorizontal: 16 },
  submit: { marginTop: 12, marginHorizontal: 16 },
});
