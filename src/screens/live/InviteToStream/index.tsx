import { StyleSheet, View } from 'react-native';
import { LiveSheet, SheetList } from '@/components/live/LiveSheet/LiveSheet';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import {
  friendsSelectedToLive,
  type InviteEntry,
  liveFriendsSearch,
} from '@/state/live/invitations';
import { COLORS } from '@/theme/colors';
import { Divider } from '@/ui/Divider/Divider';
import { Icon } from '@/ui/Icon/Icon';
import { InviteBar } from './InviteBar';
import { InvitePromo } from './InvitePromo';
import { InviteRow } from './InviteRow';
import { InviteSearchField } from './InviteSearchField';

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
  const isSearching = useAppSelector(liveFriendsSearch.selectors.selectLoading);
  const resetSelection = useAction(friendsSelectedToLive.creators.reset);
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

const styles = StyleSheet.create({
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
