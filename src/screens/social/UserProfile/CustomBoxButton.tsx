import type { StyleProp, ViewStyle } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { Spinner } from '@/platform/spinner';
import { auth } from '@/state/account/auth';
import { CUSTOM_BOX_BUTTON_TEXTS } from '@/state/account/profileTexts';
import { CUSTOM_BOX_AVAILABILITY } from '@/state/account/userSelectors';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme, useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { useOfProfile } from './profileUser';

/** Leads to the box that a creator has put together. */
export function CustomBoxButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const styles = useStyles();
  const { navigate } = useNavigation();
  const isMe = useOfProfile(auth.selectors.selectIsMe);
  const boxId = useOfProfile(user.selectors.selectCustomBoxId);
  const availability = useOfProfile(user.selectors.selectCustomBoxAvailabilityStatus);
  const isBoxOrdered = availability === CUSTOM_BOX_AVAILABILITY.alreadyOrdered;
  const type = useTheme('primaryDark', isBoxOrdered ? 'primary' : 'black');
  if (isMe || !boxId) {
    return null;
  }
  return (
    <Button
      type={type}
      outline={!isBoxOrdered}
      disableGradient
      disabled={!availability}
      numberOfLines={1}
      testID={ACCESSIBILITY.ProfileCustomBox}
      contentContainerStyle={styles.label}
      style={[isBoxOrdered ? styles.ordered : styles.offered, style]}
      onPress={() => navigate('CustomBox', { boxId, context: TRACKING_CONTEXT.USER_PROFILE })}
    >
      {availability ? (
        CUSTOM_BOX_BUTTON_TEXTS[availability]
      ) : (
        <Spinner size="small" color={COLORS.grey5} />
      )}
    </Button>
  );
}

const useStyles = createStyles({
  label: { paddingLeft: 4, paddingRight: 4 },
  offered: { borderColor: setTheme(COLORS.grey2, COLORS.outlineDarkButton) },
  ordered: {
    borderColor: setTheme(COLORS.grey2, COLORS.transparent),
    backgroundColor: setTheme(COLORS.grey2, COLORS.grey11),
  },
});
