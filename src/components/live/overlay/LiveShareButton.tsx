import { Keyboard } from 'react-native';
import { useNavigation } from '@/hooks/core/navigation';
import { useShow } from '@/hooks/live/useShow';
import { t } from '@/i18n/t';
import { live } from '@/state/live/live';
import { createOverlayIcon, RoundOverlayButton } from './RoundOverlayButton';

type Props = { liveId: string; isVod?: boolean; isMy?: boolean };

const ShareIcon = createOverlayIcon('shareArrow', 20);

export const LiveShareButton = (show: Props) => {
  const { navigate } = useNavigation();
  const message = useShow(live.selectors.selectShareLink, show.liveId);
  const share = () => {
    Keyboard.dismiss();
    if (message) {
      const key = `${show.liveId}ShareMedia`;
      navigate({ routeName: 'ShareMedia', key, params: { message, ...show } });
    }
  };
  return (
    <RoundOverlayButton
      size={32}
      Icon={ShareIcon}
      accessibilityLabel={t('liveControls.share')}
      onPress={share}
    />
  );
};
