import type { AuthUserRecord, ProfileChange } from '@/api/records/account';
import { normalizePhone } from '@/ui/PhoneInput/phoneNumbers';

// The profile form's fields, by their names in the customer's record.
const name = 'name';
const username = 'username';
const phone = 'phoneNumber';
const instagram = 'instagram';
const tiktok = 'tikTok';
const social = 'social';
const bio = 'bioDescription';
const email = 'email';
const birthday = 'dateOfBirth';

export const BIO_MAX_LENGTH = 100;

const OWN_FIELDS = [name, username, phone, bio, email, birthday] as const;

/** Flat: the record keeps the two handles under `social`. */
export type ProfileValues = Pick<AuthUserRecord, (typeof OWN_FIELDS)[number]> &
  NonNullable<AuthUserRecord[typeof social]>;

export const pickInitialData = (user: Partial<AuthUserRecord>): ProfileValues => ({
  [instagram]: '',
  [tiktok]: '',
  ...Object.fromEntries(OWN_FIELDS.filter(key => key in user).map(key => [key, user[key]])),
  ...user[social],
});

/** The form's values as the server takes them. */
export function normalize({ instagram, tikTok, ...fields }: ProfileValues): ProfileChange {
  const handles = {
    ...(instagram !== undefined && { instagram }),
    ...(tikTok !== undefined && { tikTok }),
  };
  return {
    ...fields,
    ...(fields[phone] && { [phone]: normalizePhone(fields[phone]) }),
    ...(Object.keys(handles).length > 0 && { [social]: handles }),
  };
}
