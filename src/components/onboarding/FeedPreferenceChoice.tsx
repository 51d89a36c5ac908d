import { StyleSheet, View } from 'react-native';
import { t } from '@/i18n/t';
import { Button } from '@/ui/Button/Button';
import { IconWrapper } from '@/ui/IconSection/IconSection';
import { StepPicture } from '@/ui/StepPicture/StepPicture';
import { StyledModal } from '@/ui/StyledModal/StyledModal';
import { Title } from '@/ui/Text/Text';

type Props = { onWomenPress: () => void; onMenPress: () => void };

export function FeedPreferenceChoice({ onWomenPress, onMenPress }: Props) {
  return (
    <StyledModal>
      <IconWrapper Component={Picture} style={styles.picture} />
      <Title role="heading">{t('feedPreference.whatType')}</Title>
      <View style={styles.choices}>
        <Button size="large" onPress={onWomenPress} style={styles.choice}>
          {t('feedPreference.forWomen')}
        </Button>
        <Button size="large" onPress={onMenPress} style={styles.choice}>
          {t('feedPreference.forMen')}
        </Button>
      </View>
    </StyledModal>
  );
}

const Picture = () => <StepPicture name="shoppingBag" />;

const styles = StyleSheet.create({
  picture: { marginTop: 32 },
  choices: { flexDirection: 'row', gap: 16, marginTop: 32 },
  choice: { flex: 1 },
});
