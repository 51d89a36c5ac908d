import type { PermissionStatus } from '@/platform/permissions/types';
import { createLocalSlice } from '../kit';

type State = {
  /** Null until the phone was asked, which happens on iOS only. */
  contactsPermission: PermissionStatus | null;
  /** Null once the screen was left. */
  searchValue: string | null;
};

const initialState: State = { contactsPermission: null, searchValue: '' };

/** The Invite screen: whether it may read the phone book, and whom the customer looks for. */
export const invite = createLocalSlice('invite', {
  initialState,
  actions: {
    setContactsPermission: (_, contactsPermission: PermissionStatus) => ({ contactsPermission }),
    setSearchValue: (_, searchValue: string | null) => ({ searchValue }),
  },
  selectors: {
    selectContactsPermission: ({ contactsPermission }) => contactsPermission,
    selectSearchValue: ({ searchValue }) => searchValue,
  },
});
