import type { AuthUserRecord, ProfileChange } from '@/api/records/user';
import type { FormOptions } from '@/ui/Form/createForm';
import { diff } from '@/utils/equality';
import {
  FULLNAME_VALIDATOR,
  INSTAGRAM_VALIDATOR,
  TIKTOK_VALIDATOR,
  USERNAME_VALIDATOR,
  type Validator,
} from '@/utils/validators';

const toText = (value: unknown) => (typeof value === 'string' ? value : '');

export const pickInitialData = (user: Partial<AuthUserRecord>) => ({
  name: toText(user.name),
  username: toText(user.username),
  bioDescription: toText(user.bioDescription),
  phoneNumber: toText(user.phoneNumber),
  email: toText(user.email),
  dateOfBirth: toText(user.dateOfBirth),
  instagram: toText(user.social?.instagram),
  tikTok: toText(user.social?.tikTok),
});

export type ProfileValues = ReturnType<typeof pickInitialData>;

/** Only what the customer changed is judged: a stored name of one word doesn't block a new bio. */
export const makeSchema = (stored: ProfileValues): FormOptions<ProfileValues>['rules'] => {
  const ifChanged = (name: keyof ProfileValues, validate: Validator) => (value: string) =>
    value === stored[name] ? undefined : validate(value);
  return {
    name: ifChanged('name', FULLNAME_VALIDATOR),
    username: ifChanged('username', USERNAME_VALIDATOR),
    instagram: ifChanged('instagram', INSTAGRAM_VALIDATOR),
    tikTok: ifChanged('tikTok', TIKTOK_VALIDATOR),
  };
};

/** The server replaces `social` as a whole, so both handles always go. */
export const toProfileChange = (
  { name, username, bioDescription, instagram, tikTok }: ProfileValues,
  stored: ProfileValues,
): ProfileChange => ({
  // The field shows the username without the blanks around it.
  ...diff({ name, username: username.trim(), bioDescription }, stored),
  social: { instagram, tikTok },
});
