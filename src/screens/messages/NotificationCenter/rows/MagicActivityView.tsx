import { View } from 'react-native';
import { AVATAR_SIZE } from '@/config/notificationActivities';
import { t } from '@/i18n/t';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { ActivityFrame } from './ActivityFrame';
import { DetailLine, NameText, Passive } from './ActivityTexts';
import { OpenButton } from './buttons';

type Props = {
  read: boolean;
  name?: string;
  title?: string;
  elapsed: string;
  buttonLabel?: string;
  onPress?: () => void;
};

export function MagicActivityView({ read, name, title, elapsed, buttonLabel, onPress }: Props) {
  const styles = useStyles();
  const sender = name || t('notificationCenter.defaultName');
  return (
    <ActivityFrame
      read={read}
      sentence={[sender, title, elapsed]}
      onPress={onPress}
      picture={
        <View style={styles.disc}>
          <Icon name="ostivanLogo" size={24} color={COLORS.white} />
        </View>
      }
      right={<OpenButton label={buttonLabel} onPress={onPress} />}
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
