import { memo } from 'react';
import { SmallLiveStatusBadge } from '@/components/live/LiveStatusBadge/LiveStatusBadge';
import { useNavigation } from '@/hooks/core/navigation';
import { useSelectorFor } from '@/hooks/core/store';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { liveGroup } from '@/state/live/liveGroup';
import { LIVE_GROUP_ITEM_HEIGHT, LIVE_GROUP_ITEM_SLIDE_SIZE } from '../Section/sizes';
import { CoverTile } from './CoverTile';

type Props = {
  liveGroupId: string;
  /** For a row that scrolls sideways. Otherwise it fills its column. */
  slide?: boolean;
};

const inRow = { ...LIVE_GROUP_ITEM_SLIDE_SIZE, marginHorizontal: 2 };
const inGrid = { height: LIVE_GROUP_ITEM_HEIGHT };

export const LiveGroupTile = memo(function LiveGroupTile({ liveGroupId, slide }: Props) {
  const { navigate } = useNavigation();
  const { name, imageUrl, blurHash, hasShowOnline } =
    useSelectorFor(liveGroup.selectors.selectItem, liveGroupId) ?? {};
  const open = useDebounceCallback(() => navigate('LiveByGroupSearch', { liveGroupId }));
  return (
    <CoverTile
      label={name}
      image={imageUrl}
      blurHash={blurHash}
      style={slide ? inRow : inGrid}
      onPress={open}
    >
      {!!hasShowOnline && <SmallLiveStatusBadge online title={t('stream.live')} />}
    </CoverTile>
  );
});
