import { type ReactNode, useEffect } from 'react';
import type { PhoneContact } from '@/api/records/social';
import { FollowRequestRow } from '@/components/social/FollowRequestRow/FollowRequestRow';
import { FollowUserRow } from '@/components/social/UserRow/FollowUserRow';
import { followStatuses } from '@/config/followStatuses';
import { useAction, useActions, useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { useEvent } from '@/hooks/core/useEvent';
import { useLoad } from '@/hooks/core/useTryAgain';
import { useContactsPermission } from '@/hooks/social/contactsPermission';
import { useSyncPhoneContacts } from '@/hooks/social/phoneBook';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { contacts } from '@/state/social/contacts';
import { followersToFollow, followRequests } from '@/state/social/followRequests';
import { invite } from '@/state/social/invite';
import { inviteSearch } from '@/state/social/inviteSearch';
import { PhoneContactRow } from './PhoneContactRow';
import { CardRow, SeeMoreRow } from './pieces';
import type { Section } from './section';

const INITIAL_NUMBER_OF_ITEMS = 6;
const NUMBER_OF_ITEMS_TO_BE_ADDED = 10;
const MIN_SEARCH_LENGTH = 1;

const useSearchValue = () => useAppSelector(invite.selectors.selectSearchValue) ?? '';

type Page = { limit: number; last?: string; query: string };

type Paged = {
  title: string;
  selectors: Pick<
    typeof followRequests.selectors,
    'selectItems' | 'selectIsLastPage' | 'selectLoading' | 'selectHasFailedToLoad'
  >;
  fetch: (page: Page) => void;
  fetchMore: (page: Page) => void;
  renderRow: (id: string) => ReactNode;
};

/** A card of rows that the server searches, and that grows by "See more". */
const usePagedSection = ({ title, selectors, renderRow, ...requests }: Paged): Section<string> => {
  const query = useSearchValue();
  const data = useAppSelector(selectors.selectItems);
  const isLastPage = useAppSelector(selectors.selectIsLastPage) === true;
  const isLoading = useAppSelector(selectors.selectLoading);

  const fetch = useEvent(requests.fetch);
  const load = () => fetch({ limit: INITIAL_NUMBER_OF_ITEMS, query });
  useLoad(load, [query], useAppSelector(selectors.selectHasFailedToLoad));
  const addMoreItems = useDebounceCallback(() => {
    // Asked for twice, a page would stand in the list twice.
    if (!isLastPage && !isLoading) {
      requests.fetchMore({ limit: NUMBER_OF_ITEMS_TO_BE_ADDED, last: data.at(-1), query });
    }
  });

  return {
    title,
    data,
    isHidden: data.length === 0,
    getKey: String,
    renderFunction: (id, index) => {
      const isLast = index === data.length - 1;
      return (
        <CardRow isFirst={index === 0} isLast={isLast}>
          {renderRow(id)}
          <SeeMoreRow isHidden={!isLast || isLastPage} onPress={addMoreItems} />
        </CardRow>
      );
    },
  };
};

export const useInviteRequestList = () => {
  const { creators, selectors } = followRequests;
  const [fetch, fetchMore] = useActions([creators.fetch, creators.fetchMore]);
  const status = followStatuses.pending;
  return usePagedSection({
    title: t('invite.wantToFollowMe'),
    selectors,
    fetch: page => fetch({ data: { status, ...page } }),
    fetchMore: page => fetchMore({ data: { status, ...page } }),
    renderRow: id => <FollowRequestRow requestId={id} />,
  });
};

const customFollowButtonTitles = { follow: t('invite.follow') };

export const useAvailableToAdd = () => {
  const { creators, selectors } = followersToFollow;
  const [fetch, fetchMore] = useActions([creators.fetch, creators.fetchMore]);
  return usePagedSection({
    title: t('invite.addedMe'),
    selectors,
    fetch: data => fetch({ data }),
    fetchMore: data => fetchMore({ data }),
    renderRow: id => (
      <FollowUserRow
        userId={id}
        context={TRACKING_CONTEXT.INVITE}
        customFollowButtonTitles={customFollowButtonTitles}
      />
    ),
  });
};

const ADD = { follow: t('invite.add') };

const QuickAddPerson = (person: { userId: string; sublabel?: string }) => (
  <FollowUserRow {...person} context={TRACKING_CONTEXT.INVITE} customFollowButtonTitles={ADD} />
);

export const useQuickAddContacts = (): Section<string> => {
  const data = useAppSelector(contacts.selectors.selectAvailableToFollowFiltered);
  return {
    title: t('invite.friends'),
    data,
    isHidden: data.length === 0,
    getKey: String,
    renderFunction: id => <QuickAddPerson userId={id} sublabel={t('invite.fromContacts')} />,
  };
};

/** Where no contact matches the search text, it may be somebody's exact username. */
export const useQuickAddSearch = (): Section<string> => {
  const userName = useSearchValue();
  const hasNoMatch = useAppSelector(contacts.selectors.selectIsContactsSearchEmpty);
  const hasFailed = !!useAppSelector(inviteSearch.selectors.selectError);
  const isActive = userName.length >= MIN_SEARCH_LENGTH && hasNoMatch;

  const fetch = useAction(inviteSearch.creators.fetch);
  const lookUp = useEvent((text: string) => {
    if (isActive) {
      fetch({ data: { userName: text } });
    }
  });
  useEffect(() => lookUp(userName), [userName]);

  return {
    title: t('invite.friends'),
    data: useAppSelector(inviteSearch.selectors.selectUsers),
    isHidden: !isActive || hasFailed,
    getKey: String,
    renderFunction: id => <QuickAddPerson userId={id} />,
  };
};

export const usePhoneContacts = (): Section<PhoneContact> => {
  useContactsPermission();
  const isSyncing = useSyncPhoneContacts();
  const data = useAppSelector(contacts.selectors.selectNotOnPlatformFiltered);
  const message = useAppSelector(auth.selectors.selectShareMessage) ?? '';
  return {
    title: t('invite.contacts'),
    data,
    isHidden: data.length === 0 && !isSyncing,
    getKey: ({ fullName, phoneNumber }) => `${fullName} ${phoneNumber}`,
    renderFunction: (contact, index) => (
      <PhoneContactRow
        contact={contact}
        message={message}
        isFirst={index === 0}
        isLast={index === data.length - 1}
      />
    ),
  };
};
