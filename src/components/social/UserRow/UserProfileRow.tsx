import { useNavigation, useRabbitHoleKey } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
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
  const isMe = useSelectorFor(auth.selectors.selectIsMe, userId);
  const fullName = useSelectorFor(user.selectors.selectFullName, userId);
  const userName = useSelectorFor(user.selectors.selectUsername, userId);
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
      url={useSelectorFor(user.selectors.selectImage, userId)}
      blurHash={useSelectorFor(user.selectors.selectBlurHash, userId)}
      disabled={isMe && navigateToOwnDisabled}
      onPress={open}
    />
  );
}
