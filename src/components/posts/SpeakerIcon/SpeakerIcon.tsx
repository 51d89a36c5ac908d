import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';

type Props = { size?: number };

export const SpeakerIcon = ({ size = 13 }: Props) => (
  <Icon name="speaker" size={size} color={COLORS.white} />
);

export const SpeakerMutedIcon = ({ size = 13 }: Props) => (
  <Icon name="speakerMuted" size={size} color={COLORS.white} />
);
