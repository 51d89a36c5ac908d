/*
 * Lets the user find people and invite them to a show. The search field sends throttled requests,
 * their results reach the list through the store, and each row changes a selection that
 * `InviteBar` reads and sends. Phrase and selection both outlive the components in the store, so
 * they are cleared on unmount. The promo at the top offers the link to the show and, where access
 * to the contacts was refused, a way to the settings.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchField } from '@/components/camera/KeptItems/SearchField';
import { LiveSheet, SheetList } from '@/components/live/LiveSheet/LiveSheet';
import { IS_ANDROID } from '@/config/build';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useActions, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useThrottleCallback } from '@/hooks/core/timing';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { useShareShow } from '@/hooks/live/useShareShow';
import { usePermission } from '@/hooks/social/contactsPermission';
import { usePhoneBookContacts } from '@/hooks/social/phoneBook';
import { t } from '@/i18n/t';
import { permissionService } from '@/platform/permissions';
import { blocked, denied } from '@/platform/permissions/types';
import {
  friendsSelectedToLive,
  type InviteEntry,
  liveFriendsSearch,
} from '@/state/live/invitations';
import { live } from '@/state/live/live';
import { app } from '@/state/shell/app';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { Divider } from '@/ui/Divider/Divider';
import { Icon } from '@/ui/Icon/Icon';
import { RegularText } from '@/ui/Text/Text';
import { InviteBar } from './InviteBar';
import { InviteRow } from './InviteRow';

/**
 * Kept at module level so that `Button` gets the same component at each render and does not
 * remount the icon.
 */
const LinkIcon = () => <Icon name="shareLink" size={24} color={COLORS.white} />;

const ShowLinkButton = () => {
  const liveId = useNavigationParam('InviteToStream', 'liveId') ?? '';
  // Read from the store by the show's id, so the shared link does not depend on the optional flags
  // of the route.
  const isMy = useSelectorFor(live.selectors.selectIsMyLive, liveId);
  const isVod = useSelectorFor(live.selectors.selectIsVod, liveId);
  const share = useShareShow(liveId, { isMy, isVod, liveId });
  return (
    <Button size="smedium" RightIcon={LinkIcon} onPress={share}>
      {t('stream.shareLinkToShow')}
    </Button>
  );
};

function InvitePromo() {
  const credits = useAppSelector(app.selectors.selectInviteCredits);
  const { permission } = usePermission();
  // Other states of the permission, and Android in general, get no settings button.
  const needsSettings = !IS_ANDROID && (permission === blocked || permission === denied);
  return (
    <View style={styles.promo}>
      <RegularText style={styles.reward}>{t('stream.invitePromoText', { credits })}</RegularText>
      {needsSettings && (
        <Button size="smedium" onPress={permissionService.openSettings}>
          {t('invite.allowPermission')}
        </Button>
      )}
      <ShowLinkButton />
    </View>
  );
}

const SEARCH_INTERVAL = 300;

const { creators, selectors } = liveFriendsSearch;

/**
 * Keeps the typed text to itself and publishes only the phrase that is really searched for, which
 * the throttle may hold back for a while.
 */
function InviteSearchField() {
  const [text, setText] = useState('');
  const { contacts } = usePhoneBookContacts();
  const isLoading = useAppSelector(selectors.selectLoading);
  const [setSearchPhrase, fetch] = useActions([creators.setSearchPhrase, creators.fetch]);
  // A ref, because the delayed callback must see the value of the moment it runs and not that of
  // the render it was made in.
  const isClosed = useRef(false);
  const search = useThrottleCallback(
    (searchPhrase: string) => {
      // The throttled search may still come after the modal has closed and emptied the phrase.
      if (!isClosed.current) {
        setSearchPhrase(searchPhrase);
        // With '' the contacts are sent along so that they can appear in the list; with 'zola' the
        // phone book is an empty array.
        fetch({ data: { searchPhrase, phoneBook: searchPhrase ? [] : [...contacts] } });
      }
    },
    [contacts],
    SEARCH_INTERVAL,
  );
  // The first run, with the empty text, loads the list as the modal opens. Later runs follow a
  // change of the text or of `search`, which depends on the contacts.
  useEffect(() => {
    isClosed.current = false;
    search(text);
  }, [search, text]);
  // Repeats the search with the present text after a failure, such as a lost connection that has
  // come back. It goes through `search`, so the throttle and the check for a closed modal apply
  // here too.
  useTryAgain(useAppSelector(selectors.selectHasFailedToLoad), () => search(text));
  useUnmountEffect(() => {
    // Comes before the phrase is emptied, so that no held-back search can write it again.
    isClosed.current = true;
    setSearchPhrase('');
  });
  return <SearchField value={text} onChangeText={setText} isLoading={isLoading} />;
}

/**
 * Entries without an id would share one key, so they fall back on their position: the third row
 * gets '2'.
 */
const getKey = ({ id }: InviteEntry, index: number) => id || String(index);

const NobodyFound = () => (
  <View style={styles.empty}>
    <View style={styles.disc}>
      <Icon name="inviteFriend" size={96} color={COLORS.primary} />
    </View>
  </View>
);

/** Invites users and people of the phone book to a show or its recording. */
export default function InviteToStream() {
  const people = useAppSelector(liveFriendsSearch.selectors.selectFriends);
  // A failed search counts as still going on. It will be tried again, and until then an empty list
  // does not mean that nobody was found.
  const isSearching = useAppSelector(
    state => selectors.selectLoading(state) || selectors.selectHasFailedToLoad(state),
  );
  const resetSelection = useAction(friendsSelectedToLive.creators.reset);
  // Covers a modal that is closed without inviting. Otherwise the next show would open with the
  // people who were picked for this one.
  useUnmountEffect(() => resetSelection());
  return (
    <LiveSheet title={t('stream.inviteToTheShow')}>
      <InvitePromo />
      <InviteSearchField />
      <SheetList
        data={people}
        keyExtractor={getKey}
        renderItem={({ item }) => <InviteRow entry={item} />}
        ItemSeparatorComponent={Divider}
        ListEmptyComponent={isSearching ? null : NobodyFound}
        showsVerticalScrollIndicator={false}
      />
      <InviteBar />
    </LiveSheet>
  );
}

/**
 * The radius of the disc is half its width of 200, which makes it a circle.
 */
const styles = StyleSheet.create({
  promo: { gap: 8, marginTop: -4, marginBottom: 16, marginHorizontal: 16 },
  reward: { marginBottom: 8, fontSize: 11, textAlign: 'center' },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  disc: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 200,
    height: 200,
    borderRadius: 100,
    backgroundColor: COLORS.lowOpacityPrimary,
  },
});
