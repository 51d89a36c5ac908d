/*
 * Turns typed text into throttled searches for people to invite. The text is local, while the
 * phrase and the results go to the store, where the list finds them.
 */
import { useEffect, useRef, useState } from 'react';
import { SearchField } from '@/components/camera/KeptItems/SearchField';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useThrottleCallback } from '@/hooks/core/timing';
import { usePhoneBookContacts } from '@/hooks/social/phoneBook';
import { liveFriendsSearch } from '@/state/live/invitations';

const SEARCH_INTERVAL = 300;

const { creators, selectors } = liveFriendsSearch;

export function InviteSearchField() {
  const [text, setText] = useState('');
  const { contacts } = usePhoneBookContacts();
  const isLoading = useAppSelector(selectors.selectLoading);
  const [setSearchPhrase, fetch] = useActions([creators.setSearchPhrase, creators.fetch]);
  const isClosed = useRef(false);
  const search = useThrottleCallback(
    (searchPhrase: string) => {
      // A search that was held back would set its phrase again after the modal has gone.
      if (!isClosed.current) {
        setSearchPhrase(searchPhrase);
        // The phone book goes along only with the empty phrase, as a copy of the contacts.
        fetch({ data: { searchPhrase, phoneBook: searchPhrase ? [] : [...contacts] } });
      }
    },
    [contacts],
    SEARCH_INTERVAL,
  );
  // Runs at mount with the empty text, which loads the first list, and again when the text or
  // `search` changes.
  useEffect(() => {
    isClosed.current = false;
    search(text);
  }, [search, text]);
  useUnmountEffect(() => {
    // Must be set before the phrase is emptied, or a late search could fill it again.
    isClosed.current = true;
    setSearchPhrase('');
  });
  return <SearchField value={text} onChangeText={setText} isLoading={isLoading} />;
}
