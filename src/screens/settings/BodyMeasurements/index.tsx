import { useState } from 'react';
import { useSaveProfile } from '@/hooks/account/updateMe';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { updateMe } from '@/state/account/updateMe';
import { useForm } from '@/ui/Form/useForm';
import { BodyMeasurementsLayout } from './BodyMeasurementsLayout';
import { schema } from './rules';
import { getInitialValues, toMeasurements } from './values';

export default function BodyMeasurements() {
  const getState = useGetState();
  const save = useSaveProfile(t('editProfile.updateSuccess'));
  const close = useCloseScreen();
  const stored = useAppSelector(auth.selectors.selectMeasurements);
  const [initialValues] = useState(() => getInitialValues(getState()));
  const form = useForm({
    initialValues,
    rules: schema,
    onSubmit: values => save({ measurements: toMeasurements(values, stored) }, close),
  });
  return (
    <BodyMeasurementsLayout
      form={form}
      isMenClothingType={useAppSelector(auth.selectors.selectIsMenClothingType)}
      isLoading={useAppSelector(updateMe.selectors.selectLoading) ?? false}
    />
  );
}
