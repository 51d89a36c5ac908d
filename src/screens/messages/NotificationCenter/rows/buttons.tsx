import { StyleSheet } from 'react-native';
import { UserFollowButton } from '@/components/social/UserFollowButton/UserFollowButton';
import { getHitSlop } from '@/config/constants';
import { useNavigation } from '@/hooks/core/navigation';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { Button, type ButtonProps } from '@/ui/Button/Button';
import { useOpenShow } from './targets';

const WIDE_SLOP = getHitSlop(15);

const RowButton = (props: ButtonProps) => (
  <Button size="smedium" numberOfLines={1} style={styles.button} {...props} />
);

export function OpenButton({ label, onPress }: { label?: string; onPress?: () => void }) {
  return onPress ? (
    <RowButton onPress={onPress}>{label || t('notificationCenter.openButtonLabel')}</RowButton>
  ) : null;
}

export function ViewCommentButton({ onPress }: { onPress: () => void }) {
  return (
    <RowButton hitSlop={WIDE_SLOP} onPress={onPress}>
      {t('notificationCenter.view')}
    </RowButton>
  );
}

export function WatchButton({ liveId }: { liveId: string }) {
  return <RowButton onPress={useOpenShow(liveId)}>{t('notificationCenter.watch')}</RowButton>;
}

export function GoToChatButton() {
  const { navigate } = useNavigation();
  const open = useDebounceCallback(() => navigate('Chat'));
  return <Button onPress={open}>{t('notificationCenter.goToChat')}</Button>;
}

export function ActivityFollowButton({ userId }: { userId: string }) {
  return <UserFollowButton userId={userId} size="smedium" style={styles.follow} />;
}

const styles = StyleSheet.create({
  button: { width: 88 },
  follow: { width: 88, borderWidth: 0 },
});
