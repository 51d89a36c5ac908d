import type { ReactNode } from 'react';
import { ProfileBackButton } from '@/components/social/ProfileHeader/ProfileBackButton';
import {
  ProfileHeaderTitle,
  type ProfileTitle,
} from '@/components/social/ProfileHeader/ProfileHeaderTitle';
import { useNavigation } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { useTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { useOfProfile, useProfileId } from './profileUser';

const ShareIcon = () => (
  <Icon name="shareShare" size={18} color={useTheme(COLORS.grey6, COLORS.white)} />
);

function ProfileShareButton() {
  const { navigate } = useNavigation();
  const userId = useProfileId() ?? undefined;
  const message = useOfProfile(user.selectors.selectShareLink) ?? undefined;
  return (
    <IconButton
      Icon={ShareIcon}
      accessibilityLabel={t('profile.share')}
      testID={ACCESSIBILITY.ProfileShareButton}
      disabled={!message}
      onPress={() =>
        navigate('ShareMedia', { userId, message, context: TRACKING_CONTEXT.USER_PROFILE })
      }
    />
  );
}

export function ProfileScreenFrame({ children, ...title }: ProfileTitle & { children: ReactNode }) {
  return (
    <ScreenHeader
      noBorder
      headerLeft={ProfileBackButton}
      title={<ProfileHeaderTitle {...title} />}
      headerRight={ProfileShareButton}
    >
      {children}
    </ScreenHeader>
  );
}
