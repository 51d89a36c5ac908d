import type { PhoneContact } from '@/api/records/social';
import type { PhoneBookEntry } from '@/platform/contacts/types';
import { captureException } from '@/platform/errorReporting/report';

const toContact = (entry: PhoneBookEntry): PhoneContact => {
  const phoneNumber = entry.phoneNumbers?.[0]?.number;
  const email = entry.emailAddresses?.[0]?.email;
  const fullName = `${entry.givenName ?? ''} ${entry.familyName ?? ''}`.trim() || entry.company;
  return {
    ...(phoneNumber && { phoneNumber }),
    ...(email && { email }),
    ...(fullName && { fullName }),
  };
};

/** By character codes, so capitals come first. Those without a name come last. */
const byName = ({ fullName: a }: PhoneContact, { fullName: b }: PhoneContact) =>
  a && b ? Number(a > b) - Number(a < b) : Number(!a) - Number(!b);

/** The entries of a phone book that can be reached, as they are uploaded and shown. */
export const mapContacts = (entries: readonly PhoneBookEntry[]): PhoneContact[] =>
  entries
    .flatMap(entry => {
      try {
        const contact = toContact(entry);
        return contact.email || contact.phoneNumber ? [contact] : [];
      } catch (error) {
        captureException(error);
        return [];
      }
    })
    .sort(byName);
