import { useNavigation, useRabbitHoleKey } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { auth } from '@/state/account/auth';
import { user } from '@/state/social/user';
import { UserRow, type UserRowProps } from './UserRow';

type Props = Pick<UserRowProps, 'sublabel' | 'style' | 'children'> & {
  userId: string;
  /** Where the row stands, for analytics. */
  context?: string;
  /** The customer's own row takes no taps. */
  navigateToOwnDisabled?: boolean;
};

/** Somebody the app knows. A tap opens their profile. */
export function UserProfileRow({ userId, context, navigateToOwnDisabled = false, ...row }: Props) {
  const { navigate } = useNavigation();
  const key = useRabbitHoleKey();
  const isMe = useAppSelector(state => auth.selectors.selectIsMe(state, userId));
  const fullName = useAppSelector(state => user.selectors.selectFullName(state, userId));
  const userName = useAppSelector(state => user.selectors.selectUsername(state, userId));
  const open = useDebounceCallback(() =>
    isMe
      ? navigate('Profile')
      : navigate({ routeName: 'UserProfile', params: { userId, context }, key }),
  );
  return (
    <UserRow
      {...row}
      fullName={fullName}
      userName={userName}
      showUsername={userName !== fullName}
      url={useAppSelector(state => user.selectors.selectImage(state, userId))}
      blurHash={useAppSelector(state => user.selectors.selectBlurHash(state, userId))}
      disabled={isMe && navigateToOwnDisabled}
      onPress={open}
    />
  );
}
