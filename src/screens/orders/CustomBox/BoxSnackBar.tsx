import { memo } from 'react';
import { useNavigation } from '@/hooks/core/navigation';
import { t } from '@/i18n/t';
import { customBox } from '@/state/orders/customBox';
import type { BoxMessage } from '@/state/orders/customBoxSelectors';
import { RegularText } from '@/ui/Text/Text';
import { distanceInWordsToNow } from '@/utils/dateTexts';
import { isEquals } from '@/utils/equality';
import { useBox, useBoxId } from './box';
import { SnackBar } from './SnackBar';

/** Of two things to say, one is drawn at random. */
const getTranslatedMessage = ([keys, values]: BoxMessage) => {
  const index = keys.length > 1 ? Math.floor(2 * Math.random()) : 0;
  const key = keys[index];
  if (key === 'customBox.boxesLeft') {
    return t(key, { count: Number(values[index]) });
  }
  if (key === 'customBox.timeLeft') {
    return t(key, { time: distanceInWordsToNow(String(values[index])) });
  }
  return key ? t(key) : '';
};

/** Memoised so that the draw holds while the bar shows the same facts. */
const BoxSnackBarMessage = memo(function BoxSnackBarMessage({ data }: { data: BoxMessage }) {
  const [, values] = data;
  return (
    <>
      {values.length > 1 && t('customBox.hurryUp')}
      <RegularText fontSize={12}>{getTranslatedMessage(data)}</RegularText>
    </>
  );
}, isEquals);

/** How many boxes or days are left, or why the box can't be ordered. */
export function BoxSnackBar() {
  const { navigate } = useNavigation();
  const boxId = useBoxId() ?? undefined;
  const userId = useBox(customBox.selectors.selectUser);
  const data = useBox(customBox.selectors.selectBoxSnackBarMessage);
  const [keys] = data;
  return keys.length === 0 ? null : (
    <SnackBar
      message={<BoxSnackBarMessage data={data} />}
      actionText={t('customBox.howItWorks')}
      onActionPress={() => navigate('HowItWorks', { boxId, userId })}
    />
  );
}
