import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import type { PhoneContact } from '@/api/records/social';
import { IS_IOS } from '@/config/build';
import { useIsFocused } from '@/hooks/core/navigation';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { phoneBook } from '@/platform/contacts';
import type { PhoneBookEntry } from '@/platform/contacts/types';
import { captureException } from '@/platform/errorReporting/report';
import { auth } from '@/state/account/auth';
import { contacts } from '@/state/social/contacts';
import { invite } from '@/state/social/invite';
import { useContactsPermission } from './contactsPermission';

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
const mapContacts = (entries: readonly PhoneBookEntry[]): PhoneContact[] =>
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

/** Reads the phone book each time it becomes both allowed and wanted. True while it reads. */
const useReadPhoneBook = (isWanted: boolean, take: (read: PhoneContact[]) => void) => {
  const permission = useAppSelector(invite.selectors.selectContactsPermission);
  const isDue = IS_IOS && permission === 'granted' && isWanted;
  const [isReading, setIsReading] = useState(isDue);
  const onRead = useEvent(take);
  useEffect(() => {
    if (isDue) {
      setIsReading(true);
      phoneBook
        .readAll()
        // A phone book that can't be read leaves the lists as they are.
        .then(
          entries => onRead(mapContacts(entries)),
          () => {},
        )
        .finally(() => setIsReading(false));
    }
  }, [isDue]);
  return isReading;
};

/** Uploads the phone book whenever the screen comes to the front. True until the server answers. */
export const useSyncPhoneContacts = () => {
  const getState = useGetState();
  const dispatch = useDispatch();
  const isSignedIn = useAppSelector(auth.selectors.selectIsAuthenticated);
  const isUploading = useAppSelector(contacts.selectors.selectLoading) === true;
  const isReading = useReadPhoneBook(useIsFocused() && isSignedIn, data => {
    if (auth.selectors.selectIsAuthenticated(getState())) {
      dispatch(contacts.creators.fetch({ data }));
    }
  });
  return isSignedIn && (isReading || isUploading);
};

/** The phone book for a picker. Nothing of it leaves the phone. */
export const usePhoneBookContacts = () => {
  useContactsPermission();
  const [read, setRead] = useState<readonly PhoneContact[]>([]);
  return { isLoading: useReadPhoneBook(true, setRead), contacts: read };
};
