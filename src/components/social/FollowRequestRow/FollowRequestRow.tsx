import { StyleSheet } from 'react-native';
import { getHitSlop } from '@/config/constants';
import { followStatuses } from '@/config/followStatuses';
import { useActions, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { followRequest } from '@/state/social/followRequest';
import { acceptFollowRequest, rejectFollowRequest } from '@/state/social/followRequests';
import { COLORS } from '@/theme/colors';
import { useTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { CloseIcon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { UserProfileRow } from '../UserRow/UserProfileRow';

const STATUS_ACCEPTED = followStatuses.accept;
/** What notifications call an accepted request. */
export const ALTERNATIVE_STATUS_ACCEPTED = 'accepted';

/** Small, or it would lie over "Accept". */
const REJECT_SLOP = getHitSlop(6);

type Props = {
  requestId: string;
  /** For a row that draws the requester by itself. */
  onlyAcceptButton?: boolean;
  /** A notification can know of it before the table of requests does. */
  accepted?: boolean;
};

/** Somebody's request to follow the customer, and the buttons that answer it. */
export function FollowRequestRow({ requestId, accepted = false, onlyAcceptButton = false }: Props) {
  const userId = useSelectorFor(followRequest.selectors.selectUser, requestId);
  const status = useSelectorFor(followRequest.selectors.selectStatus, requestId);
  const [accept, reject] = useActions([
    acceptFollowRequest.creators.fetch,
    rejectFollowRequest.creators.fetch,
  ]);
  const iconColor = useTheme(COLORS.black, COLORS.white);

  const acceptButton = (
    <Button size="smedium" style={styles.accept} onPress={() => accept({ data: { requestId } })}>
      {t('invite.accept')}
    </Button>
  );
  if (onlyAcceptButton) {
    return accepted || status === STATUS_ACCEPTED ? (
      <Button size="smedium" type="gray" style={[styles.accept, styles.unfilled]}>
        {t('invite.accepted')}
      </Button>
    ) : (
      acceptButton
    );
  }
  return (
    <UserProfileRow userId={userId ?? ''} context={TRACKING_CONTEXT.INVITE}>
      {status === followStatuses.pending ? (
        <>
          {acceptButton}
          <IconButton
            Icon={CloseIcon}
            iconSize={16}
            fill={iconColor}
            accessibilityLabel={t('invite.reject')}
            hitSlop={REJECT_SLOP}
            style={styles.reject}
            onPress={() => reject({ data: { requestId } })}
          />
        </>
      ) : (
        <Button size="small" type="dimmedDarkDisabled">
          {status === STATUS_ACCEPTED
            ? t('invite.accepted')
            : status === followStatuses.reject && t('invite.rejected')}
        </Button>
      )}
    </UserProfileRow>
  );
}

const styles = StyleSheet.create({
  accept: { width: 80 },
  unfilled: { backgroundColor: COLORS.transparent },
  reject: { width: 32, height: 32, marginLeft: 8, alignItems: 'center', justifyContent: 'center' },
});
