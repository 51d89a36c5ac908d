import { UserFollowButton, type UserFollowButtonProps } from '../UserFollowButton/UserFollowButton';
import { UserProfileRow } from './UserProfileRow';

type Props = Pick<UserFollowButtonProps, 'userId' | 'context'> & {
  sublabel?: string;
  customFollowButtonTitles?: UserFollowButtonProps['customTitles'];
  buttonStyle?: UserFollowButtonProps['style'];
};

/** A person with their follow button. */
export const FollowUserRow = ({
  sublabel,
  customFollowButtonTitles,
  buttonStyle,
  ...person
}: Props) => (
  <UserProfileRow {...person} sublabel={sublabel}>
    <UserFollowButton {...person} customTitles={customFollowButtonTitles} style={buttonStyle} />
  </UserProfileRow>
);
