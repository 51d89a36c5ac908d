import { View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import { navigate } from '@/routes/service';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Button } from '@/ui/Button/Button';
import { HeaderTextButton } from '@/ui/HeaderTextButton/HeaderTextButton';
import { Icon } from '@/ui/Icon/Icon';
import { RemoteImage } from '@/ui/RemoteImage/RemoteImage';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { Title } from '@/ui/Text/Text';

const ShareIcon = () => <Icon name="shareShare" size={22} color={COLORS.light} />;
const CameraIcon = () => <Icon name="mivoCam" size={22} color={COLORS.light} />;

function SharePostSkipButton() {
  const skip = () => {
    navigate('More');
    navigate('Profile');
  };
  return (
    <HeaderTextButton textColor={COLORS.grey5} onPress={skip}>
      {t('sharePost.skip')}
    </HeaderTextButton>
  );
}

type Props = {
  image?: string;
  /** Absent while there is no link to share. */
  onShare?: () => void;
  onPostAnother: () => void;
};

export function SharePostView({ image, onShare, onPostAnother }: Props) {
  const styles = useStyles();
  const { bottomInset } = useLayout();
  return (
    <View style={[styles.screen, { paddingBottom: bottomInset + 24 }]}>
      <ScreenHeader title={t('sharePost.title')} headerRight={SharePostSkipButton}>
        <View style={styles.news}>
          <View>
            <RemoteImage url={image} style={styles.photo} />
            <View style={styles.gift}>
              <Icon name="gift" size={28} color={COLORS.light} />
            </View>
          </View>
          <Title>{t('sharePost.posted')}</Title>
        </View>
        <View style={styles.buttons}>
          <Button size="large" Icon={ShareIcon} disabled={!onShare} onPress={onShare}>
            {t('sharePost.shareLink')}
          </Button>
          <Button size="large" type="secondary" Icon={CameraIcon} onPress={onPostAnother}>
            {t('sharePost.postAnotherItem')}
          </Button>
        </View>
      </ScreenHeader>
    </View>
  );
}

const backgroundColor = setTheme(COLORS.light, COLORS.background);

const useStyles = createStyles({
  screen: { flex: 1, backgroundColor },
  news: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 40 },
  photo: {
    width: 150,
    height: 200,
    borderRadius: 16,
    backgroundColor: COLORS.lowOpacityPrimary,
    transform: [{ rotate: '-4deg' }],
  },
  gift: {
    position: 'absolute',
    right: -24,
    bottom: -16,
    padding: 14,
    borderWidth: 4,
    borderRadius: 32,
    borderColor: backgroundColor,
    backgroundColor: COLORS.primary,
  },
  buttons: { gap: 12, paddingHorizontal: 24 },
});
