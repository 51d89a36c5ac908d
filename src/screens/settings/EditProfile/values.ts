import type { AuthUserRecord, ProfileChange } from '@/api/records/account';
import type { FormOptions } from '@/ui/Form/createForm';
import { normalizePhone } from '@/ui/PhoneInput/phoneNumbers';
import { diff } from '@/utils/equality';
import {
  FULLNAME_VALIDATOR,
  INSTAGRAM_VALIDATOR,
  TIKTOK_VALIDATOR,
  USERNAME_VALIDATOR,
  type Validator,
} from '@/utils/validators';

export const BIO_MAX_LENGTH = 100;

type User = Partial<AuthUserRecord>;

const OWN_FIELDS = [
  'name',
  'username',
  'phoneNumber',
  'bioDescription',
  'email',
  'dateOfBirth',
] as const;

/** Flat: the record keeps the two handles under `social`. */
type ProfileValues = Pick<AuthUserRecord, (typeof OWN_FIELDS)[number]> &
  NonNullable<AuthUserRecord['social']>;

export const pickInitialData = (user: User): ProfileValues => ({
  instagram: '',
  tikTok: '',
  ...Object.fromEntries(OWN_FIELDS.filter(key => key in user).map(key => [key, user[key]])),
  ...user.social,
});

/** The form's values as the server takes them. */
export function normalize({ instagram, tikTok, ...fields }: ProfileValues): ProfileChange {
  const handles = {
    ...(instagram !== undefined && { instagram }),
    ...(tikTok !== undefined && { tikTok }),
  };
  return {
    ...fields,
    ...(fields.phoneNumber && { phoneNumber: normalizePhone(fields.phoneNumber) }),
    ...(Object.keys(handles).length > 0 && { social: handles }),
  };
}

export type EditProfileValues = ProfileValues & { username: string };

export const toValues = (user: User): EditProfileValues => ({
  ...pickInitialData(user),
  username: user.username ?? '',
});

type Text = string | null | undefined;

/** Keyboards put a blank behind each word that they complete. What is stored with one may stay. */
const trimEdit = <Value extends Text>(value: Value, stored: Text) =>
  value === stored ? value : value?.trim();

/** Only what the customer changed is judged: a stored name of one word doesn't block a new bio. */
export const makeSchema = (stored: EditProfileValues): FormOptions<EditProfileValues>['rules'] => {
  const ifChanged =
    (name: keyof EditProfileValues, validate: Validator): Validator =>
    value => {
      const edit = trimEdit(value, stored[name]);
      return edit === stored[name] ? undefined : validate(edit);
    };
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
    ...diff({ name: trimEdit(name, user.name), username, bioDescription }, user),
    instagram: trimEdit(instagram, user.social?.instagram) ?? '',
    tikTok: trimEdit(tikTok, user.social?.tikTok) ?? '',
  });
