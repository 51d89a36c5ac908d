import { useLayout } from '@/hooks/core/layout';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { followersToFollow, followRequests } from '@/state/social/followRequests';
import { invite } from '@/state/social/invite';
import { inviteSearch } from '@/state/social/inviteSearch';
import { TEST_IDS } from '@/theme/ids';
import { List } from '@/ui/List/List';
import { ContactsPermissionCard } from './ContactsPermissionCard';
import { InviteLinkCard } from './InviteLinkCard';
import { InviteSearchBox } from './InviteSearchBox';
import { InviteSectionTitle } from './pieces';
import { type Row, toListSection } from './section';
import {
  useAvailableToAdd,
  useInviteRequestList,
  usePhoneContacts,
  useQuickAddContacts,
  useQuickAddSearch,
} from './sections';
import { useInviteLink } from './useInviteLink';

const SEARCHES = [inviteSearch, followRequests, followersToFollow];

function Header() {
  const searchValue = useAppSelector(invite.selectors.selectSearchValue) ?? '';
  const link = useInviteLink();
  return (
    <>
      <InviteSearchBox
        searchValue={searchValue}
        setSearchValue={useAction(invite.creators.setSearchValue)}
        isLoading={useAppSelector(state =>
          SEARCHES.some(({ selectors }) => selectors.selectLoading(state)),
        )}
      />
      {!searchValue && <InviteLinkCard {...link} />}
    </>
  );
}

const getKey = ({ key }: Row) => key;
const renderRow = ({ item }: { item: Row }) => item.draw();
const renderTitle = ({ title }: { title: string }) => (
  <InviteSectionTitle>{title}</InviteSectionTitle>
);

export function InviteScreenList() {
  const sections = [
    toListSection('requests', useInviteRequestList()),
    toListSection('followers', useAvailableToAdd()),
    toListSection('friends', useQuickAddContacts()),
    toListSection('found', useQuickAddSearch()),
    toListSection('contacts', usePhoneContacts()),
  ];
  return (
    <List
      sections={sections}
      keyExtractor={getKey}
      renderItem={renderRow}
      renderSectionHeader={renderTitle}
      ListHeaderComponent={Header}
      ListFooterComponent={ContactsPermissionCard}
      contentContainerStyle={{ flexGrow: 0, paddingBottom: useLayout().bottomInset + 24 }}
      testID={TEST_IDS.screenList}
    />
  );
}
