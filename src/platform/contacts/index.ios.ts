/*
 * Reads the contacts through expo-contacts and reshapes them into the app's own entries. `readAll`
 * doesn't ask for the permission itself, so a caller has to obtain it first.
 */
import { Contact, ContactField, getPermissionsAsync, requestPermissionsAsync } from 'expo-contacts';
import { toPermissionStatus } from '../permissions/toPermissionStatus';
import type { PhoneBook } from './types';

export const phoneBook: PhoneBook = {
  getPermission: async () => toPermissionStatus(await getPermissionsAsync()),
  requestPermission: async () => toPermissionStatus(await requestPermissionsAsync()),
  readAll: async () => {
    const details = await Contact.getAllDetails([
      ContactField.GIVEN_NAME,
      ContactField.FAMILY_NAME,
      ContactField.COMPANY,
      ContactField.PHONES,
      ContactField.EMAILS,
    ] as const);
    // Only the lists and the key of an email address change their names; a contact without emails
    // keeps an undefined list.
    return details.map(({ givenName, familyName, company, phones, emails }) => ({
      givenName,
      familyName,
      company,
      phoneNumbers: phones,
      emailAddresses: emails?.map(({ address }) => ({ email: address })),
    }));
  },
};
