import { useNavigation } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import type { Activity } from '@/state/messages/activity';
import { ActivityAvatar } from './ActivityAvatar';
import { ActivityFrame } from './ActivityFrame';
import { DetailText, getElapsed, NameText, Passive, TimeText } from './ActivityTexts';
import { OpenButton } from './buttons';
import { context, openActionLink } from './targets';
import { usePerson } from './usePerson';

type ViewProps = {
  read: boolean;
  imageUrl?: string | null;
  blurHash?: string | null;
  name?: string;
  title?: string;
  timeElapsed: string;
  buttonLabel?: string;
  onPress: () => void;
  onAvatarPress: () => void;
};

const GenericActivityView = ({ name, title, timeElapsed, onPress, ...props }: ViewProps) => (
  <ActivityFrame
    read={props.read}
    sentence={[name, title, timeElapsed]}
    onPress={onPress}
    picture={
      <ActivityAvatar
        url={props.imageUrl}
        blurHash={props.blurHash}
        label={t('notificationCenter.openProfile')}
        onPress={props.onAvatarPress}
      />
    }
    right={<OpenButton label={props.buttonLabel} onPress={onPress} />}
  >
    <Passive>
      <NameText>{name}</NameText>
    </Passive>
    <Passive>
      <DetailText>{title}</DetailText>
    </Passive>
    <Passive>
      <TimeText>{timeElapsed}</TimeText>
    </Passive>
  </ActivityFrame>
);

/** A message about somebody, which the server composed, and a link. */
export function GenericActivity({ read, refreshedAt, data: { user: userId, action } }: Activity) {
  const { navigate } = useNavigation();
  const { url, blurHash } = usePerson(userId);
  return (
    <GenericActivityView
      read={read}
      imageUrl={url}
      blurHash={blurHash}
      name={action?.name}
      title={action?.title}
      timeElapsed={getElapsed(refreshedAt)}
      buttonLabel={action?.label}
      onPress={() => openActionLink(action)}
      onAvatarPress={() => userId && navigate('UserProfile', { userId, context, origin: context })}
    />
  );
}
