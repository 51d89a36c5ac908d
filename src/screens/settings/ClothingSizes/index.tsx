import { useMemo } from 'react';
import { initialValues, type SizesValues, toSizes } from '@/components/onboarding/sizes/sizesForm';
import { useOnChange } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useFetchSizeMap } from '@/hooks/onboarding/sizeMap';
import { auth } from '@/state/account/auth';
import { getMappedClothingSizes } from '@/state/account/measurements';
import { updateSizes } from '@/state/account/updateSizes';
import { useAutoSubmit, useForm, useFormState, useRefill } from '@/ui/Form/useForm';
import { ClothingSizesLayout } from './ClothingSizesLayout';

const useStoredSizes = (): SizesValues => {
  const sizes = useAppSelector(auth.selectors.selectMappedClothingSizes);
  const sizing = useAppSelector(auth.selectors.selectJeansSizeUnit);
  return useMemo(() => {
    const lists = Object.entries(sizes).map(([name, value]) => [name, toSizes(value)]);
    return { ...initialValues, ...Object.fromEntries(lists), sizing };
  }, [sizes, sizing]);
};

/** The customer's sizes. Each choice is saved at once, with all the others. */
export default function ClothingSizes() {
  useFetchSizeMap();
  const save = useAction(updateSizes.creators.fetch);
  const isSaving = useAppSelector(updateSizes.selectors.selectLoading);
  const stored = useStoredSizes();
  const form = useForm({
    initialValues: stored,
    onSubmit: ({ sizing, ...sizes }) =>
      save({ data: { clothingSizes: getMappedClothingSizes(sizes), sizing } }),
  });
  useRefill(form, stored);
  useAutoSubmit(form);

  // Choosing the stored size again is no change to the form, yet must replace a running save.
  const isChosenBack = useFormState(
    form,
    state => !state.isDirty && state.values !== state.initialValues,
  );
  useOnChange(isChosenBack, () => {
    if (isChosenBack && isSaving) {
      form.submit();
    }
  });

  return <ClothingSizesLayout form={form} />;
}
