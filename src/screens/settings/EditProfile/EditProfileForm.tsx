import { UsernameInput } from '@/components/account/UsernameInput/UsernameInput';
import { BIO_MAX_LENGTH } from '@/components/onboarding/profileForm';
import { t } from '@/i18n/t';
import { ACCESSIBILITY } from '@/theme/ids';
import { DarkField } from '@/ui/Field/Field';
import type { Form as FormHandle } from '@/ui/Form/createForm';
import { Form } from '@/ui/Form/Form';
import { FormTextField } from '@/ui/Form/FormTextField';
import { PhoneInput } from '@/ui/PhoneInput/PhoneInput';
import { formatBirthday } from '@/utils/birthday';
import { BirthdayPicker, EmailEditLink, PhoneEditLink } from './editLinks';
import { GenderChooser } from './GenderChooser';
import { ProfilePreferenceRows } from './ProfilePreferenceRows';
import type { EditProfileValues } from './values';

export function EditProfileForm({ form }: { form: FormHandle<EditProfileValues> }) {
  return (
    <Form>
      <DarkField label={t('editProfile.name')}>
        <FormTextField
          field={form.field('name')}
          touchOnChange
          autoComplete="name"
          autoCapitalize="words"
          testID={ACCESSIBILITY.EditProfileName}
        />
      </DarkField>
      <DarkField label={t('editProfile.username')}>
        <UsernameInput
          field={form.field('username')}
          form={form}
          testID={ACCESSIBILITY.EditProfileUsername}
        />
      </DarkField>
      <DarkField label={t('editProfile.bio')}>
        <FormTextField
          field={form.field('bioDescription')}
          multiline
          autoComplete="off"
          autoCapitalize="sentences"
          maxLength={BIO_MAX_LENGTH}
          testID={ACCESSIBILITY.EditProfileBio}
        />
      </DarkField>
      <DarkField label={t('editProfile.phone')}>
        <FormTextField
          field={form.field('phoneNumber')}
          disabled
          Component={PhoneInput}
          RightButton={PhoneEditLink}
          testID={ACCESSIBILITY.EditProfilePhoneNumber}
        />
      </DarkField>
      <DarkField label={t('editProfile.email')}>
        <FormTextField
          field={form.field('email')}
          disabled
          RightButton={EmailEditLink}
          testID={ACCESSIBILITY.EditProfileEmail}
        />
      </DarkField>
      <DarkField label={t('editProfile.birthday')}>
        <FormTextField
          field={form.field('dateOfBirth')}
          disabled
          normalize={formatBirthday}
          RightButton={BirthdayPicker}
          testID={ACCESSIBILITY.EditProfileBirthday}
        />
      </DarkField>
      <GenderChooser />
      <ProfilePreferenceRows />
      <DarkField label={t('editProfile.instagram')}>
        <FormTextField
          field={form.field('instagram')}
          touchOnChange
          autoComplete="off"
          testID={ACCESSIBILITY.EditProfileInstagram}
        />
      </DarkField>
      <DarkField label={t('editProfile.tiktok')}>
        <FormTextField
          field={form.field('tikTok')}
          touchOnChange
          autoComplete="off"
          testID={ACCESSIBILITY.EditProfileTiktok}
        />
      </DarkField>
    </Form>
  );
}
