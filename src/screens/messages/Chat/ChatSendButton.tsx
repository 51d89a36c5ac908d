import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { Loader } from '@/ui/Loader/Loader';

type Props = { hasText: boolean; isConnected: boolean; isSending: boolean; onPress: () => void };

const SendIcon = ({ fill = COLORS.primary }: { fill?: string }) => (
  <Icon name="send" size={24} color={fill} />
);

export function ChatSendButton({ hasText, isConnected, isSending, onPress }: Props) {
  if (isSending) {
    return <Loader color={COLORS.darkShadow} />;
  }
  return hasText ? (
    <IconButton
      Icon={SendIcon}
      fill={isConnected ? COLORS.primary : COLORS.darkShadow}
      accessibilityLabel={t('chat.send')}
      disabled={!isConnected}
      onPress={onPress}
    />
  ) : null;
}
