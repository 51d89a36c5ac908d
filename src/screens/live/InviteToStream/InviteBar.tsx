/*
 * Shows who is selected for an invitation and sends it. The selection lives in the store, where
 * the rows of the list change it, and this bar reads it from there. A press hands the entries to
 * `useInvite`, which splits them into users and phone contacts, sends one request for both, and
 * closes the screen when that is done.
 */
import { View } from 'react-native';
import { AvatarStack } from '@/components/social/AvatarStack/AvatarStack';
import { useLayout } from '@/hooks/core/layout';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useSend } from '@/hooks/core/send';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import {
  friendsSelectedToLive,
  type InviteEntry,
  liveInviteFriends,
} from '@/state/live/invitations';
import { liveNotifyShared } from '@/state/live/liveNotifyShared';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { RegularText } from '@/ui/Text/Text';

const { selectors } = friendsSelectedToLive;

/** Whoever has a `phoneNumber` field, even an empty one, is from the phone book. */
const split = (entries: readonly InviteEntry[]) => ({
  users: entries.flatMap(entry => ('phoneNumber' in entry ? [] : entry.id)),
  viaSms: entries.flatMap(entry => {
    // The test is for the field and not its value, so a contact with the number '' still goes to
    // `viaSms` and not to `users`.
    if (!('phoneNumber' in entry)) {
      return [];
    }
    // A contact goes out without its id: { id: 'a', phoneNumber: '', fullName: 'Otto' } becomes {
    // phoneNumber: '', fullName: 'Otto' }.
    const { id: _id, ...contact } = entry;
    return contact;
  }),
});

const useInvite = () => {
  const fittingRoomId = useNavigationParam('InviteToStream', 'liveId') ?? '';
  const isMy = useNavigationParam('InviteToStream', 'isMy');
  const isVod = useNavigationParam('InviteToStream', 'isVod');
  const close = useCloseScreen();
  const send = useSend(liveInviteFriends.creators.fetch);
  const [resetSelection, notifyShared] = useActions([
    friendsSelectedToLive.creators.reset,
    liveNotifyShared.creators.fetch,
  ]);
  return async (entries: readonly InviteEntry[]) => {
    const { kind } = await send({
      data: { fittingRoomId, ...split(entries) },
      showErrorNotification: true,
      // Only a viewer of a show that is no recording announces the share. Both flags are optional
      // in the route, and a missing one counts as false.
      onSuccess: () => !isMy && !isVod && notifyShared({ data: { fittingRoomId } }),
    });
    // After any other outcome the screen and the selection stay, so the same people can be invited
    // with another press.
    if (kind === 'done') {
      close();
      resetSelection();
    }
  };
};

/** Who is selected, and the button that invites them. Not there while nobody is. */
export function InviteBar() {
  const styles = useStyles();
  const { bottomInset } = useLayout();
  const selected = useAppSelector(selectors.selectSelected);
  const firstUsers = useAppSelector(selectors.selectFirstUsers);
  // Counts those beyond the ones named first: with seven people selected the text ends in "and 2
  // more".
  const count = useAppSelector(selectors.selectSelectedMoreCount);
  // Disables the button while a request runs, so that a second press does not invite the same
  // people twice.
  const isInviting = !!useAppSelector(liveInviteFriends.selectors.selectLoading);
  const invite = useInvite();
  return (
    selected.length > 0 && (
      <View style={[styles.bar, { paddingBottom: bottomInset + 12 }]}>
        <AvatarStack users={firstUsers} avatarSize={32} />
        <RegularText numberOfLines={1} style={styles.more}>
          {t('stream.inviteMore', { count })}
        </RegularText>
        <Button
          fontSize={12}
          disabled={isInviting}
          onPress={() => invite(selected)}
          style={styles.button}
        >
          {t('stream.invite')}
        </Button>
      </View>
    )
  );
}

const useStyles = createStyles({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingTop: 12,
    paddingHorizontal: 16,
    borderTopWidth: 1,
    borderColor: setTheme(COLORS.grey3, COLORS.transparent),
  },
  more: { flex: 1, marginLeft: 4, fontSize: 12 },
  button: { minWidth: 88, height: 32 },
});
