import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { UserFollowButton } from '@/components/social/UserFollowButton/UserFollowButton';
import { useNavigation } from '@/hooks/core/navigation';
import { useAction, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { live } from '@/state/live/live';
import { user } from '@/state/social/user';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { OverlayText } from '../../overlay/parts';
import { CoverOverlay, LiveHostInfo, type OverlayProps } from './CoverOverlay';

const HostButtons = ({ userId }: { userId: string }) => {
  const { navigate } = useNavigation();
  const fetchUser = useAction(user.creators.fetch);
  // The host's record inside a show does not tell whether the viewer follows them.
  const shouldFetch = useSelectorFor(user.selectors.selectShouldFetchUser, userId);
  useEffect(() => {
    if (shouldFetch) {
      fetchUser({ data: userId });
    }
  }, [userId, shouldFetch]);
  const context = TRACKING_CONTEXT.LIVE_VIEWER_ENDED;
  return (
    <>
      <UserFollowButton userId={userId} context={context} fontSize={14} style={styles.button} />
      <Button
        type="transparent"
        borderColor={COLORS.grey21}
        onPress={() => navigate('UserProfile', { userId, context })}
        style={styles.button}
      >
        {t('stream.viewProfile')}
      </Button>
    </>
  );
};

export function ViewerStreamEndedOverlay({ liveId }: OverlayProps) {
  const userId = useSelectorFor(live.selectors.selectUser, liveId);
  return (
    <CoverOverlay liveId={liveId}>
      <View style={styles.column}>
        <LiveHostInfo userId={userId} size={80} style={styles.host} />
        <OverlayText style={styles.text}>{t('stream.streamEndedViewer')}</OverlayText>
        {userId ? <HostButtons userId={userId} /> : null}
      </View>
    </CoverOverlay>
  );
}

const styles = StyleSheet.create({
  column: { width: '90%' },
  host: { marginBottom: 24 },
  text: { marginBottom: 40, lineHeight: 24 },
  button: { width: '100%', height: 48, marginVertical: 8 },
});
