import { useEffect } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import type { DropOffLocationRecord, DropOffSort } from '@/api/records/orders';
import { NoLocationsDrawing } from '@/components/returns/drawings';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { dropOff } from '@/state/returns/dropOff';
import type { Form } from '@/ui/Form/createForm';
import { useFormState } from '@/ui/Form/useForm';
import { IconSection } from '@/ui/IconSection/IconSection';
import { Loader } from '@/ui/Loader/Loader';
import { DropOffLocationRow } from './DropOffLocationRow';

export type DropOffValues = {
  zipCode: string;
  sort: DropOffSort;
  location: DropOffLocationRecord | undefined;
};

/** Milliseconds without a change until the places are looked up. */
const LOOKUP_DELAY = 300;

/** Looks up the places near the form's ZIP code, and lets one be chosen. */
export function DropOffLocations({ form }: { form: Form<DropOffValues> }) {
  const { zipCode, sort, location } = useFormState(form, state => state.values);
  const fetch = useAction(dropOff.creators.fetch);
  const lookUp = useEvent(() => fetch({ data: { postalCode: zipCode, sortBy: sort } }));
  const clear = useAction(dropOff.creators.reset);
  const places = useAppSelector(dropOff.selectors.selectOptions);
  const isEmpty = useAppSelector(dropOff.selectors.selectIsEmpty);
  const isLoading = !!useAppSelector(dropOff.selectors.selectLoading);
  const hasFailed = !!useAppSelector(dropOff.selectors.selectError) && !isLoading;
  const isUnfetched = useAppSelector(state => !dropOff.selectors.selectData(state));

  useEffect(() => {
    if (!zipCode) {
      clear();
      return;
    }
    const timer = setTimeout(lookUp, LOOKUP_DELAY);
    return () => clearTimeout(timer);
  }, [zipCode, sort]);
  useTryAgain(hasFailed, lookUp);

  const chosenId = location?.locationId;
  const isChoiceGone = !!location && !places.some(({ locationId }) => locationId === chosenId);
  useEffect(() => {
    if (isChoiceGone) {
      form.setValues({ location: undefined });
    }
  }, [isChoiceGone, form]);

  if (isLoading || (zipCode && isEmpty && (isUnfetched || hasFailed))) {
    return <Loader style={styles.centred} />;
  }
  if (isEmpty) {
    return (
      <IconSection
        Icon={NoLocationsDrawing}
        title={t('dropOff.noLocationsFound')}
        info={t('dropOff.tryAnother')}
        style={styles.centred}
      />
    );
  }
  return places.map(place => (
    <DropOffLocationRow
      key={place.locationId}
      place={place}
      isChosen={place.locationId === chosenId}
      onPress={() => {
        Keyboard.dismiss();
        form.setValues({ location: place });
      }}
    />
  ));
}

const styles = StyleSheet.create({
  centred: { alignSelf: 'center', marginTop: 'auto', marginBottom: 'auto' },
});
