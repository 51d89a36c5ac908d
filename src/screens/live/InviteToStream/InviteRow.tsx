/*
 * Draws one person of the invitation list and toggles the selection on a press. Whether the row is
 * checked is read from the store and not kept here, so it stays right when the list recycles rows
 * or the selection is reset elsewhere.
 */
import { View } from 'react-native';
import type { PhoneContact } from '@/api/records/social';
import { UserRow } from '@/components/social/UserRow/UserRow';
import { useActions, useSelectorFor } from '@/hooks/core/store';
import type { User } from '@/state/entities/records';
import { friendsSelectedToLive, type InviteEntry } from '@/state/live/invitations';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';

const { creators, selectors } = friendsSelectedToLive;

const SelectionCheck = ({ isSelected }: { isSelected: boolean }) => {
  const styles = useStyles();
  return (
    <View style={[styles.check, isSelected && styles.checked]}>
      {isSelected && <Icon name="tick" size={16} color={COLORS.white} />}
    </View>
  );
};

export function InviteRow({ entry }: { entry: InviteEntry }) {
  const styles = useStyles();
  const isSelected = useSelectorFor(selectors.selectIsSelected, entry);
  const [select, unselect] = useActions([creators.selectItem, creators.unselectItem]);
  // Users and phone contacts have different fields. This wider type lets the lines below read
  // `username` and `phoneNumber` from either without telling them apart first.
  const person: User & Omit<PhoneContact, 'email'> = entry;
  // Empty strings are passed over as well as missing ones. A contact with only a `fullName` of
  // 'Ida' and a number shows 'Ida' above the number; a user with nothing but a `username` has it
  // as the name, and the equal second line is hidden.
  const name = person.name || person.username || person.fullName;
  const secondLine = person.username || person.phoneNumber;
  return (
    <UserRow
      fullName={name}
      userName={secondLine}
      showUsername={secondLine !== name}
      url={person.picture}
      blurHash={person.blurHash}
      checked={isSelected}
      onPress={() => (isSelected ? unselect : select)(entry)}
      style={styles.row}
      fullNameStyle={styles.name}
    >
      <SelectionCheck isSelected={isSelected} />
    </UserRow>
  );
}

/**
 * The name's right margin of 56 is the check's offset of 32 plus its width of 24, so a long name
 * ends before the check.
 */
const useStyles = createStyles({
  row: { paddingRight: 0 },
  name: { marginRight: 56 },
  // The check lies over the row, and lets taps through to it.
  check: {
    position: 'absolute',
    right: 32,
    alignItems: 'center',
    justifyContent: 'center',
    width: 24,
    height: 24,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: setTheme(COLORS.grey4, COLORS.grey5),
    pointerEvents: 'none',
  },
  checked: { borderColor: COLORS.primary, backgroundColor: COLORS.primary },
});
