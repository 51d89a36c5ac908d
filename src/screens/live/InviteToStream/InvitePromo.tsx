/*
 * Tells what an invitation earns and offers ways to reach more people. The number of credits comes
 * from the store, and the contacts permission decides whether a button to the system settings
 * appears. The link to the show can be shared in either case, through `useShareShow`.
 */
import { StyleSheet, View } from 'react-native';
import { IS_ANDROID } from '@/config/build';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useShareShow } from '@/hooks/live/useShareShow';
import { usePermission } from '@/hooks/social/contactsPermission';
import { t } from '@/i18n/t';
import { permissionService } from '@/platform/permissions';
import { blocked, denied } from '@/platform/permissions/types';
import { live } from '@/state/live/live';
import { app } from '@/state/shell/app';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { Icon } from '@/ui/Icon/Icon';
import { RegularText } from '@/ui/Text/Text';

/**
 * Defined once at module level, because `Button` takes a component here and React would remount
 * one that is new at each render.
 */
const LinkIcon = () => <Icon name="shareLink" size={24} color={COLORS.white} />;

const ShowLinkButton = () => {
  const liveId = useNavigationParam('InviteToStream', 'liveId') ?? '';
  // Both flags are looked up in the store by the show's id, not read from the route, whose own
  // `isMy` and `isVod` may be missing.
  const isMy = useSelectorFor(live.selectors.selectIsMyLive, liveId);
  const isVod = useSelectorFor(live.selectors.selectIsVod, liveId);
  const share = useShareShow(liveId, { isMy, isVod, liveId });
  return (
    <Button size="smedium" RightIcon={LinkIcon} onPress={share}>
      {t('stream.shareLinkToShow')}
    </Button>
  );
};

export function InvitePromo() {
  const credits = useAppSelector(app.selectors.selectInviteCredits);
  const { permission } = usePermission();
  // The settings button is for a permission that was refused, and Android does not get it even
  // then. With any other state of the permission it stays away too.
  const needsSettings = !IS_ANDROID && (permission === blocked || permission === denied);
  return (
    <View style={styles.promo}>
      <RegularText style={styles.reward}>{t('stream.invitePromoText', { credits })}</RegularText>
      {needsSettings && (
        <Button size="smedium" onPress={permissionService.openSettings}>
          {t('invite.allowPermission')}
        </Button>
      )}
      <ShowLinkButton />
    </View>
  );
}

const styles = StyleSheet.create({
  promo: { gap: 8, marginTop: -4, marginBottom: 16, marginHorizontal: 16 },
  reward: { marginBottom: 8, fontSize: 11, textAlign: 'center' },
});
