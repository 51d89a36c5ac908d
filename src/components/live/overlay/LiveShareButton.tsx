import { Keyboard } from 'react-native';
import { useShareShow } from '@/hooks/live/useShareShow';
import { t } from '@/i18n/t';
import { createOverlayIcon, RoundOverlayButton } from './RoundOverlayButton';

type Props = { liveId: string; isVod?: boolean; isMy?: boolean };

const ShareIcon = createOverlayIcon('shareArrow', 20);

export function LiveShareButton(show: Props) {
  const open = useShareShow(show.liveId, show);
  const share = () => {
    Keyboard.dismiss();
    open();
  };
  return (
    <RoundOverlayButton
      size={32}
      Icon={ShareIcon}
      accessibilityLabel={t('liveControls.share')}
      onPress={share}
    />
  );
}
