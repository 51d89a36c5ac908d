import type { StyleProp, ViewStyle } from 'react-native';
import { useNavigation, useRouteParams } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useNavigateToLive } from '@/hooks/live/useNavigateToLive';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { live } from '@/state/live/live';
import { user } from '@/state/social/user';
import { HorizontalLiveTileCard, LiveTileCard } from './LiveTileCard';

type Props = {
  liveId: string;
  /** The search that lists the show: the tile opens a pager over it. */
  shopGroupKey?: string;
  /** The live group that lists the show: the tile opens a pager over it. */
  liveGroupId?: string;
  /** Takes the place of opening the show. */
  onPress?: (liveId: string) => void;
  /** For a row that scrolls sideways. */
  horizontal?: boolean;
  style?: StyleProp<ViewStyle>;
};

const { selectImageUrl, selectBlurHash, selectTitle, selectUser } = live.selectors;

/** The tile of a live show: its poster, its status, its title and its host. */
export function LiveTile({
  liveId,
  shopGroupKey,
  liveGroupId,
  onPress,
  horizontal = false,
  style,
}: Props) {
  const { goBack } = useNavigation();
  const isShownBelow = useRouteParams()?.liveId === liveId;
  const open = useNavigateToLive(
    liveId,
    TRACKING_CONTEXT.LIVE_SHOWS_FEED,
    shopGroupKey,
    liveGroupId,
  );
  const press = useEvent(() => (onPress ? onPress(liveId) : isShownBelow ? goBack() : open()));
  const userId = useSelectorFor(selectUser, liveId);
  const Card = horizontal ? HorizontalLiveTileCard : LiveTileCard;
  return (
    <Card
      liveId={liveId}
      image={useSelectorFor(selectImageUrl, liveId)}
      blurHash={useSelectorFor(selectBlurHash, liveId)}
      title={useSelectorFor(selectTitle, liveId)}
      userId={userId}
      fullName={useSelectorFor(user.selectors.selectFullName, userId)}
      style={style}
      onPress={press}
    />
  );
}
