import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';

const InfoIcon = () => <Icon name="infoBold" size={16} color={COLORS.grey5} />;

/** The circled "i" beside a figure. */
export const InfoButton = ({ subject, onPress }: { subject: string; onPress: () => void }) => (
  <IconButton
    Icon={InfoIcon}
    accessibilityLabel={t('myCredits.about', { subject })}
    onPress={onPress}
  />
);
