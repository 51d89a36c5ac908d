import { ACTIVITY_TYPES } from '@/config/notificationActivities';
import { useNavigation } from '@/hooks/core/navigation';
import { useDebounceCallback } from '@/hooks/core/timing';
import type { Activity } from '@/state/messages/activity';
import { userPosts } from '@/state/social/userPosts';
import { getElapsed } from './ActivityTexts';
import { MagicActivityView } from './MagicActivityView';
import { context, openActionLink, useOpenProduct, useOpenShow } from './targets';

/** Nothing for a plain text. */
const useOpen = ({ type, data }: Activity) => {
  const { navigate } = useNavigation();
  const { user: userId, post: postId } = data;
  const presses: Record<string, () => void> = {
    [ACTIVITY_TYPES.MAGIC_USER]: useDebounceCallback(() =>
      navigate('UserProfile', { userId, context }),
    ),
    [ACTIVITY_TYPES.MAGIC_POST]: useDebounceCallback(() => {
      navigate('UserProfile', { userId });
      navigate('UserPostPreview', { userId, postId, module: userPosts, context });
    }),
    [ACTIVITY_TYPES.MAGIC_ITEM]: useDebounceCallback(useOpenProduct(data.item, data.sizelessSku)),
    [ACTIVITY_TYPES.MAGIC_STREAM]: useOpenShow(data.fittingRoom),
    [ACTIVITY_TYPES.MAGIC_ACTION]: () => openActionLink(data.action),
  };
  return presses[type];
};

/** A message in the app's own name, which the server composed. */
export function MagicActivity(activity: Activity) {
  const { type, read, refreshedAt, data } = activity;
  const { name, title, label } = data.action ?? {};
  return (
    <MagicActivityView
      read={read}
      name={name}
      title={title}
      elapsed={getElapsed(refreshedAt)}
      buttonLabel={type === ACTIVITY_TYPES.MAGIC_ACTION ? label : undefined}
      onPress={useOpen(activity)}
    />
  );
}
