import type { updateUser } from '@/api/endpoints/account';
import type { AuthUserRecord } from '@/api/records/account';

/** Fields to change. With a field's previous value, its new one shows before the server agrees. */
export type ProfileUpdate = Parameters<typeof updateUser>[0];

type Update = ProfileUpdate | undefined;

const isGiven = (value: unknown) => value !== undefined && value !== null;

/** What a profile update changes at once. */
export const updateMe = (update: Update = {}): Partial<AuthUserRecord> => ({
  ...(isGiven(update._prevResidencies) && { residences: update.residences }),
  ...(isGiven(update._prevDefaultPaymentMethodCode) && {
    defaultPaymentMethodCode: update.defaultPaymentMethodCode,
  }),
  ...(isGiven(update.feedPreference) && { feedPreference: update.feedPreference }),
});

/** All that an update says of the customer's record. */
export const getSentFields = ({
  _prevResidencies,
  _prevDefaultPaymentMethodCode,
  ...fields
}: ProfileUpdate): Partial<AuthUserRecord> => fields;

/** What comes back when the server refuses it. The rest comes with the record that is fetched then. */
export const revertUpdateMe = (update: Update = {}): Partial<AuthUserRecord> => ({
  ...(isGiven(update._prevResidencies) && { residences: update._prevResidencies }),
  ...(isGiven(update._prevDefaultPaymentMethodCode) && {
    defaultPaymentMethodCode: update._prevDefaultPaymentMethodCode,
  }),
});

/** An update that also sends an unanswered one. Of two address lists, the newer was made from the older. */
export const carryUpdate = (older: ProfileUpdate, newer: ProfileUpdate): ProfileUpdate => ({
  ...older,
  ...newer,
  // If the new request fails too, what stood before the older one comes back.
  ...(isGiven(older._prevResidencies) && { _prevResidencies: older._prevResidencies }),
  ...(isGiven(older._prevDefaultPaymentMethodCode) && {
    _prevDefaultPaymentMethodCode: older._prevDefaultPaymentMethodCode,
  }),
});
