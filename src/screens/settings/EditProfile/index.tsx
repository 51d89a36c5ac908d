import { useEffect, useMemo } from 'react';
import { StyleSheet } from 'react-native';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useMountEffect, useOnChange } from '@/hooks/core/lifecycle';
import { useOnFocus } from '@/hooks/core/navigation';
import { usePreload } from '@/hooks/core/preload';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { auth } from '@/state/account/auth';
import { phoneCredentials } from '@/state/account/phoneCredentials';
import { modal } from '@/state/shell/modal';
import { BackButton } from '@/ui/BackButton/BackButton';
import type { Form } from '@/ui/Form/createForm';
import { FormSaveButton } from '@/ui/Form/FormSaveButton';
import { useForm } from '@/ui/Form/useForm';
import { KeyboardScrollView } from '@/ui/KeyboardScrollView/KeyboardScrollView';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { diff, isEquals } from '@/utils/equality';
import { AvatarEditor } from './AvatarEditor';
import { DeleteAccount } from './DeleteAccount';
import { EditProfileForm } from './EditProfileForm';
import { type EditProfileValues, makeSchema, toProfileChange, toValues } from './values';

/** Each check of a phone number starts by asking for the number. */
const useResetPhoneCheck = () => {
  const reset = useAction(phoneCredentials.creators.reset);
  const isCardVisible = useAppSelector(modal.selectors.selectIsVisible);
  useOnFocus(() => reset());
  useOnChange(isCardVisible, () => {
    if (!isCardVisible) {
      reset();
    }
  });
};

/** Shows what has changed in the record, and keeps what the customer has typed and not saved. */
const useFollowRecord = (form: Form<EditProfileValues>, stored: EditProfileValues) =>
  useEffect(() => {
    const { values, initialValues, status } = form.getState();
    if (isEquals(initialValues, stored)) {
      return;
    }
    const edits = diff(values, initialValues);
    form.reset(stored);
    form.setValues(edits);
    for (const name of Object.keys(edits) as (keyof EditProfileValues)[]) {
      form.touch(name);
    }
    // It says whether the server refuses the typed username.
    form.setStatus(status);
  }, [form, stored]);

export default function EditProfile() {
  usePreload(['BodyMeasurements', 'BeautyPreferences']);
  const fetchUser = useAction(auth.creators.fetch);
  useMountEffect(() => fetchUser());
  useResetPhoneCheck();

  const save = useUpdateMe();
  const close = useCloseScreen();
  const user = useAppSelector(auth.selectors.selectUser);
  const stored = useMemo(() => toValues(user), [user]);
  const form = useForm({
    initialValues: stored,
    rules: makeSchema(stored),
    onSubmit: async values => {
      const { kind } = await save(toProfileChange(values, user));
      if (kind === 'done') {
        close();
      }
    },
  });
  useFollowRecord(form, stored);

  return (
    <ScreenHeader
      title={t('editProfile.title')}
      headerLeft={BackButton}
      headerRight={<FormSaveButton form={form} />}
    >
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <AvatarEditor />
        <EditProfileForm form={form} />
        <DeleteAccount />
      </KeyboardScrollView>
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({ page: { flexGrow: 1, padding: 20 } });
