/*
 * Opens a form on the customer's stored sizes and sends it in one request. The values module turns
 * the store's state into form values and those into the request body, while EditSizesForm edits
 * them. A successful save closes the sheet; a failed one leaves it open with a notice, so nothing
 * typed is lost.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useSend } from '@/hooks/core/send';
import { useAction, useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { auth } from '@/state/account/auth';
import { updateSizes } from '@/state/account/updateSizes';
import { ACCESSIBILITY } from '@/theme/ids';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import type { Form } from '@/ui/Form/createForm';
import { useForm, useFormState } from '@/ui/Form/useForm';
import { HeaderTextButton } from '@/ui/HeaderTextButton/HeaderTextButton';
import { getErrorMessage } from '@/utils/errors';
import { EditSizesForm } from './EditSizesForm';
import { hasChanges, selectStartingValues, toSizesBody, type Values } from './values';

/** Height, top size and jeans size in one sheet, saved together. */
export default function EditSizes() {
  const getState = useGetState();
  const close = useCloseScreen();
  const { show } = useNotification();
  const save = useSend(updateSizes.creators.fetch);
  const fetchCustomer = useAction(auth.creators.fetch);
  // Taken once, when the sheet opens. Later changes in the store, such as the customer fetched
  // after a save, don't overwrite what is being edited or move the baseline for hasChanges.
  const [initialValues] = useState(() => selectStartingValues(getState()));
  const form = useForm({
    initialValues,
    onSubmit: async values => {
      // The customer is fetched again after a success, so the store catches up with what the
      // account now holds.
      const outcome = await save({ data: toSizesBody(values), onSuccess: () => fetchCustomer() });
      // An outcome that is neither done nor failed leaves the sheet as it is, without a notice.
      if (outcome.kind === 'done') {
        close();
      } else if (outcome.kind === 'failed') {
        show({ title: getErrorMessage(outcome.failure, t('editProfile.error')) });
      }
    },
  });
  return (
    <KeyboardAvoidingView style={styles.screen}>
      <BottomSheetModal style={styles.sheet}>
        <EditSizesSaveButton form={form} />
        <EditSizesForm form={form} />
      </BottomSheetModal>
    </KeyboardAvoidingView>
  );
}

function EditSizesSaveButton({ form }: { form: Form<Values> }) {
  // All three conditions must hold. A new top size together with a height of 3 ft is a change, but
  // the form is invalid, so the button stays disabled.
  const canSave = useFormState(
    form,
    ({ values, initialValues, isValid, status }) =>
      hasChanges(values, initialValues) && isValid && !status.isInvalid,
  );
  const isSubmitting = useFormState(form, state => state.isSubmitting);
  return (
    <HeaderTextButton
      disabled={!canSave}
      isLoading={isSubmitting}
      onPress={() => {
        // Puts the keyboard away first, so it doesn't cover the sheet while the request is under
        // way.
        Keyboard.dismiss();
        form.submit();
      }}
      testID={ACCESSIBILITY.EditSizesModalSaveButton}
      style={styles.save}
    >
      {t('save')}
    </HeaderTextButton>
  );
}

/**
 * The save button comes before the form in the tree, so it needs the zIndex to stay above what is
 * drawn after it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  sheet: { alignItems: 'stretch', paddingTop: 20 },
  save: { position: 'absolute', top: 24, right: 24, zIndex: 1 },
});
