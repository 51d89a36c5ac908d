import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';

type Props = { size?: number };

export function SpeakerIcon({ size = 13 }: Props) {
  return <Icon name="speaker" size={size} color={COLORS.white} />;
}

export function SpeakerMutedIcon({ size = 13 }: Props) {
  return <Icon name="speakerMuted" size={size} color={COLORS.white} />;
}
