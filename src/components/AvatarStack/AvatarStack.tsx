/*
 * Maps user ids to small avatars, each of which reads its own image from the store. The ids serve
 * as keys, so a list must not hold the same one twice.
 */
import { StyleSheet, View } from 'react-native';
import { Avatar } from '@/components/Avatar/Avatar';
import { useAppSelector } from '@/hooks/store';
import { user } from '@/state/social/user';

type ItemProps = { userId: string; size: number; isFirst: boolean };

const UserAvatar = ({ userId, size, isFirst }: ItemProps) => (
  <Avatar
    url={useAppSelector(state => user.selectors.selectImage(state, userId))}
    blurHash={useAppSelector(state => user.selectors.selectBlurHash(state, userId))}
    tiny
    size={size}
    style={!isFirst && styles.overlapping}
  />
);

type Props = { users: readonly string[]; avatarSize?: number };

/** People's pictures in a row, each over the edge of the one before. */
export const AvatarStack = ({ users, avatarSize = 24 }: Props) => (
  <View style={styles.row}>
    {users.map((userId, index) => (
      <UserAvatar key={userId} userId={userId} size={avatarSize} isFirst={index === 0} />
    ))}
  </View>
);

/**
 * The overlap stays 12 whatever the avatar size: three pictures 24 wide take 24 + 12 + 12 = 48.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  overlapping: { marginLeft: -12 },
});
