import { StyleSheet, View } from 'react-native';
import { UserAvatar } from '@/components/social/Avatar/UserAvatar';

type Props = { users: readonly string[]; avatarSize?: number; overlap?: number };

/** People's pictures in a row, each over the edge of the one before. */
export function AvatarStack({ users, avatarSize = 24, overlap = 12 }: Props) {
  return (
    <View style={styles.row}>
      {users.map((userId, index) => (
        <UserAvatar
          key={userId}
          userId={userId}
          size={avatarSize}
          style={index > 0 && { marginLeft: -overlap }}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
});
