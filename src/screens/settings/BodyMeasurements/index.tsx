import { useState } from 'react';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { useForm } from '@/ui/Form/useForm';
import { BodyMeasurementsLayout } from './BodyMeasurementsLayout';
import { getInitialValues, schema, toMeasurements } from './values';

export default function BodyMeasurements() {
  const getState = useGetState();
  const save = useUpdateMe(t('editProfile.updateSuccess'));
  const close = useCloseScreen();
  const stored = useAppSelector(auth.selectors.selectMeasurements);
  const [initialValues] = useState(() => getInitialValues(getState()));
  const form = useForm({
    initialValues,
    rules: schema,
    onSubmit: async values => {
      const { kind } = await save({ measurements: toMeasurements(values, stored) });
      if (kind === 'done') {
        close();
      }
    },
  });
  return (
    <BodyMeasurementsLayout
      form={form}
      isMenClothingType={useAppSelector(auth.selectors.selectIsMenClothingType)}
    />
  );
}
