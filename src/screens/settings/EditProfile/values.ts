import type { AuthUserRecord } from '@/api/records/account';
import {
  normalize,
  type ProfileValues,
  pickInitialData,
} from '@/components/onboarding/profileForm';
import type { FormOptions } from '@/ui/Form/createForm';
import { diff } from '@/utils/equality';
import {
  FULLNAME_VALIDATOR,
  INSTAGRAM_VALIDATOR,
  TIKTOK_VALIDATOR,
  USERNAME_VALIDATOR,
  type Validator,
} from '@/utils/validators';

type User = Partial<AuthUserRecord>;

export type EditProfileValues = ProfileValues & { username: string };

export const toValues = (user: User): EditProfileValues => ({
  ...pickInitialData(user),
  username: user.username ?? '',
});

/** Only what the customer changed is judged: a stored name of one word doesn't block a new bio. */
export const makeSchema = (stored: EditProfileValues): FormOptions<EditProfileValues>['rules'] => {
  const ifChanged =
    (name: keyof EditProfileValues, validate: Validator): Validator =>
    value =>
      value === stored[name] ? undefined : validate(value);
  return {
    name: ifChanged('name', FULLNAME_VALIDATOR),
    username: ifChanged('username', USERNAME_VALIDATOR),
    instagram: ifChanged('instagram', INSTAGRAM_VALIDATOR),
    tikTok: ifChanged('tikTok', TIKTOK_VALIDATOR),
  };
};

/** What differs from the record, and always both handles: `social` is replaced as a whole. */
export const toProfileChange = (
  { name, username, bioDescription, instagram, tikTok }: EditProfileValues,
  user: User,
) =>
  normalize({
    // The field shows the username without the blanks around it.
    ...diff({ name, username: username.trim(), bioDescription }, user),
    instagram: instagram ?? '',
    tikTok: tikTok ?? '',
  });
