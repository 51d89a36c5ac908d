import { StyleSheet } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { productSize } from '@/state/closet/productSize';
import type { Activity } from '@/state/messages/activity';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { SemiBoldText } from '@/ui/Text/Text';
import { ActivityAvatar } from './ActivityAvatar';
import { ActivityFrame } from './ActivityFrame';
import { DetailLine, getElapsed, NameText, Passive } from './ActivityTexts';
import { useOpenProduct } from './targets';

type ViewProps = {
  read: boolean;
  imageUrl?: string | null;
  blurHash?: string | null;
  description?: string;
  size?: string;
  timeElapsed: string;
  onButtonPress: () => void;
};

function WaitListActivityView({ description, size = '', timeElapsed, ...props }: ViewProps) {
  const onPress = props.onButtonPress;
  const news = t('waitList.productSize', { size });
  return (
    <ActivityFrame
      read={props.read}
      sentence={[description, news, timeElapsed]}
      onPress={onPress}
      picture={
        <ActivityAvatar
          url={props.imageUrl}
          blurHash={props.blurHash}
          label={t('notificationCenter.openProduct')}
          onPress={onPress}
        />
      }
      right={
        <Button type="dimmedDark" size="smedium" onPress={onPress} style={styles.check}>
          <SemiBoldText fontSize={11}>{t('waitList.check')}</SemiBoldText>
        </Button>
      }
    >
      <Passive>
        <NameText>{description}</NameText>
      </Passive>
      <DetailLine text={news} elapsed={timeElapsed} />
    </ActivityFrame>
  );
}

const { selectImage, selectBlurHash, selectDescription, selectSize, selectSizelessSku } =
  productSize.selectors;

/** A size that the customer waited for is back in stock. */
export function WaitListActivity({ read, refreshedAt, data: { item } }: Activity) {
  const sizelessSku = useSelectorFor(selectSizelessSku, item);
  return (
    <WaitListActivityView
      read={read}
      imageUrl={useSelectorFor(selectImage, item)}
      blurHash={useSelectorFor(selectBlurHash, item)}
      description={useSelectorFor(selectDescription, item)}
      size={useSelectorFor(selectSize, item)}
      timeElapsed={getElapsed(refreshedAt)}
      onButtonPress={useOpenProduct(item, sizelessSku)}
    />
  );
}

const styles = StyleSheet.create({
  check: { width: 96, borderColor: COLORS.grey5, backgroundColor: COLORS.transparent },
});
