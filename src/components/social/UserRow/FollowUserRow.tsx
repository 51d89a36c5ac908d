import { UserFollowButton, type UserFollowButtonProps } from '../UserFollowButton/UserFollowButton';
import { UserProfileRow } from './UserProfileRow';

type Props = Pick<UserFollowButtonProps, 'userId' | 'context'> & {
  sublabel?: string;
  customFollowButtonTitles?: UserFollowButtonProps['customTitles'];
  buttonStyle?: UserFollowButtonProps['style'];
};

/** A person with their follow button. */
export function FollowUserRow({
  sublabel,
  customFollowButtonTitles,
  buttonStyle,
  ...person
}: Props) {
  return (
    <UserProfileRow {...person} sublabel={sublabel}>
      <UserFollowButton {...person} customTitles={customFollowButtonTitles} style={buttonStyle} />
    </UserProfileRow>
  );
}
