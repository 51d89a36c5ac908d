/*
 * The contract between the contact modules and their callers. In an entry a name, a list or a
 * single number may be missing.
 */
import type { PermissionStatus } from '../permissions/types';

export type PhoneBookEntry = {
  givenName?: string | null;
  familyName?: string | null;
  company?: string | null;
  phoneNumbers?: readonly { number?: string }[] | null;
  emailAddresses?: readonly { email?: string }[] | null;
};

/** The phone's contacts. */
export type PhoneBook = {
  getPermission(): Promise<PermissionStatus>;
  requestPermission(): Promise<PermissionStatus>;
  /** Rejects without the permission. */
  readAll(): Promise<PhoneBookEntry[]>;
};
