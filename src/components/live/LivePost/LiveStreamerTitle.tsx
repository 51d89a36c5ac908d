import { Pressable, StyleSheet, View } from 'react-native';
import { UserAvatar } from '@/components/social/Avatar/UserAvatar';
import {
  useNavigation,
  usePreviousScreenNameInStack,
  useRouteParams,
} from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useLiveStatus } from '@/hooks/live/useLiveStatus';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { live } from '@/state/live/live';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { textShadow } from '@/theme/fragments';
import { BlinkingDot } from '@/ui/BlinkingDot/BlinkingDot';
import { BoldText, RegularText } from '@/ui/Text/Text';
import { ITEM_SIZE } from '../layout';

type Props = { liveId: string };

const { selectors } = live;

export const PROFILE_SCREEN_ORIGINS: readonly unknown[] = ['UserProfile', 'Profile'];

const LiveStatusLabel = ({ liveId }: Props) => {
  const [online, label] = useLiveStatus(liveId, t('stream.liveNow'));
  return (
    <View style={styles.status}>
      <BoldText fontSize={10} style={styles.text}>
        {label}
      </BoldText>
      {online && <BlinkingDot color={COLORS.strongRed} />}
    </View>
  );
};

/** Who hosts the show, and what it is called. It leads to the host's profile. */
export function LiveStreamerTitle({ liveId }: Props) {
  const { navigate, goBack } = useNavigation();
  const userId = useSelectorFor(selectors.selectUser, liveId);
  const title = useSelectorFor(selectors.selectTitle, liveId);
  const fullName = useSelectorFor(user.selectors.selectFullName, userId);
  const isNotActive = useSelectorFor(selectors.selectStreamNotActive, liveId);
  const isScheduled = useSelectorFor(selectors.selectIsScheduled, liveId);
  const isOverProfile = PROFILE_SCREEN_ORIGINS.includes(usePreviousScreenNameInStack());
  const profileId = useRouteParams()?.userId;
  if (!userId || isNotActive || isScheduled) {
    return null;
  }
  const openProfile = () =>
    isOverProfile && profileId === userId
      ? goBack()
      : navigate('UserProfile', { liveId, userId, context: TRACKING_CONTEXT.LIVE_VIEWER });
  return (
    <Pressable role="button" onPress={openProfile} style={styles.line}>
      <UserAvatar userId={userId} size={ITEM_SIZE} tiny={false} />
      <View style={styles.texts}>
        <BoldText fontSize={11} numberOfLines={1} style={styles.text}>
          {fullName}
        </BoldText>
        <RegularText fontSize={12} numberOfLines={1} style={styles.text}>
          {title?.trim()}
        </RegularText>
        <LiveStatusLabel liveId={liveId} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 14 },
  texts: { flexShrink: 1, gap: 2 },
  text: { ...textShadow, color: COLORS.white },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
