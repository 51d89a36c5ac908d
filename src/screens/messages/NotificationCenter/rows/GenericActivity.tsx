import { useNavigation } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import type { Activity } from '@/state/messages/activity';
import {
  ActivityAvatar,
  ActivityFrame,
  DetailText,
  getElapsed,
  NameText,
  OpenButton,
  Passive,
  TimeText,
} from './rowParts';
import { context, openActionLink } from './targets';
import { usePerson } from './usePerson';

/** A message about somebody, which the server composed, and a link. */
export function GenericActivity({ read, refreshedAt, data: { user: userId, action } }: Activity) {
  const { navigate } = useNavigation();
  const { url, blurHash } = usePerson(userId);
  const elapsed = getElapsed(refreshedAt);
  const open = () => openActionLink(action);
  return (
    <ActivityFrame
      read={read}
      sentence={[action?.name, action?.title, elapsed]}
      onPress={open}
      picture={
        <ActivityAvatar
          url={url}
          blurHash={blurHash}
          label={t('notificationCenter.openProfile')}
          onPress={() => userId && navigate('UserProfile', { userId, context, origin: context })}
        />
      }
      right={<OpenButton label={action?.label} onPress={open} />}
    >
      <Passive>
        <NameText>{action?.name}</NameText>
      </Passive>
      <Passive>
        <DetailText>{action?.title}</DetailText>
      </Passive>
      <Passive>
        <TimeText>{elapsed}</TimeText>
      </Passive>
    </ActivityFrame>
  );
}
