import { StyleSheet } from 'react-native';
import { useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { productSize } from '@/state/closet/productSize';
import type { Activity } from '@/state/messages/activity';
import { COLORS } from '@/theme/colors';
import { Button } from '@/ui/Button/Button';
import { SemiBoldText } from '@/ui/Text/Text';
import {
  ActivityAvatar,
  ActivityFrame,
  DetailLine,
  getElapsed,
  NameText,
  Passive,
} from './rowParts';
import { useOpenProduct } from './targets';

const { selectImage, selectBlurHash, selectDescription, selectSize, selectSizelessSku } =
  productSize.selectors;

/** A size that the customer waited for is back in stock. */
export function WaitListActivity({ read, refreshedAt, data: { item } }: Activity) {
  const name = useSelectorFor(selectDescription, item);
  const size = useSelectorFor(selectSize, item) ?? '';
  const open = useOpenProduct(item, useSelectorFor(selectSizelessSku, item));
  const news = t('waitList.productSize', { size });
  const elapsed = getElapsed(refreshedAt);
  return (
    <ActivityFrame
      read={read}
      sentence={[name, news, elapsed]}
      onPress={open}
      picture={
        <ActivityAvatar
          url={useSelectorFor(selectImage, item)}
          blurHash={useSelectorFor(selectBlurHash, item)}
          label={t('notificationCenter.openProduct')}
          onPress={open}
        />
      }
      right={
        <Button type="dimmedDark" size="smedium" onPress={open} style={styles.check}>
          <SemiBoldText fontSize={11}>{t('waitList.check')}</SemiBoldText>
        </Button>
      }
    >
      <Passive>
        <NameText>{name}</NameText>
      </Passive>
      <DetailLine text={news} elapsed={elapsed} />
    </ActivityFrame>
  );
}

const styles = StyleSheet.create({
  check: { width: 96, borderColor: COLORS.grey5, backgroundColor: COLORS.transparent },
});
