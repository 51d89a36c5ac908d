import { View } from 'react-native';
import { ACTIVITY_TYPES, AVATAR_SIZE } from '@/config/notificationActivities';
import { useNavigation } from '@/hooks/core/navigation';
import { useDebounceCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import type { Activity } from '@/state/messages/activity';
import { userPosts } from '@/state/social/userPosts';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { ActivityFrame, DetailLine, getElapsed, NameText, OpenButton, Passive } from './rowParts';
import { context, openActionLink, useOpenProduct, useOpenShow } from './targets';

/** What a press on the row does. A `magicText` leads nowhere, and has no press. */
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

const Logo = () => (
  <View style={useStyles().disc}>
    <Icon name="ostivanLogo" size={24} color={COLORS.white} />
  </View>
);

/** A message in the app's own name, which the server composed. */
export function MagicActivity(activity: Activity) {
  const { type, read, refreshedAt, data } = activity;
  const { name, title, label } = data.action ?? {};
  const sender = name || t('notificationCenter.defaultName');
  const elapsed = getElapsed(refreshedAt);
  const open = useOpen(activity);
  return (
    <ActivityFrame
      read={read}
      sentence={[sender, title, elapsed]}
      onPress={open}
      picture={<Logo />}
      right={
        <OpenButton
          label={type === ACTIVITY_TYPES.MAGIC_ACTION ? label : undefined}
          onPress={open}
        />
      }
    >
      <Passive>
        <NameText>{sender}</NameText>
      </Passive>
      <DetailLine text={title} elapsed={elapsed} />
    </ActivityFrame>
  );
}

const useStyles = createStyles({
  disc: {
    width: AVATAR_SIZE,
    height: AVATAR_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: AVATAR_SIZE / 2,
    borderWidth: setTheme(0, 1),
    borderColor: COLORS.grey5,
    backgroundColor: setTheme(COLORS.primary, COLORS.transparent),
    pointerEvents: 'none',
  },
});
