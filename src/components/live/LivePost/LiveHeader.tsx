import { Pressable, StyleSheet, View } from 'react-native';
import { UserAvatar } from '@/components/social/Avatar/UserAvatar';
import { useLayout } from '@/hooks/core/layout';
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
import { BackButton } from '@/ui/BackButton/BackButton';
import { BlinkingDot } from '@/ui/BlinkingDot/BlinkingDot';
import { BoldText, RegularText } from '@/ui/Text/Text';
import { ITEM_SIZE, topLayerStyle } from '../layout';
import { LiveHeaderActions } from './LiveHeaderActions';
import type { PlayerProps } from './LivePlayer';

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
function LiveStreamerTitle({ liveId }: Props) {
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
    <Pressable role="button" onPress={openProfile} style={styles.host}>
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

/** The way back, the host and a column of buttons. It lies over every overlay. */
export function LiveHeader({ liveId, playerRef }: PlayerProps) {
  return (
    <View pointerEvents="box-none" style={[styles.header, { top: useLayout().topInset + 10 }]}>
      <View pointerEvents="box-none" style={styles.line}>
        <BackButton fill={COLORS.white} style={styles.back} />
        <LiveStreamerTitle liveId={liveId} />
      </View>
      <View pointerEvents="box-none" style={styles.actions}>
        <LiveHeaderActions liveId={liveId} playerRef={playerRef} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  host: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 14 },
  texts: { flexShrink: 1, gap: 2 },
  text: { ...textShadow, color: COLORS.white },
  status: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  header: {
    ...topLayerStyle,
    position: 'absolute',
    right: 0,
    left: 0,
    flexDirection: 'row',
    gap: 16,
    paddingHorizontal: 16,
  },
  line: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 20, height: ITEM_SIZE },
  // The arrow has a background, since the poster of a planned show may be as light as itself.
  back: { margin: -6, padding: 6, borderRadius: 16, backgroundColor: COLORS.grayTransparent },
  actions: { paddingTop: 12 },
});
