import { LayoutAnimation, StyleSheet, View } from 'react-native';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { t } from '@/i18n/t';
import { PAYMENT_METHOD_CODES } from '@/state/account/paymentMethodCodes';
import { cards, setPrimaryCard } from '@/state/payments/cards';
import { payment } from '@/state/payments/payment';
import { ScrollView } from '@/ui/ScrollView/ScrollView';
import { AddCardLinkButton, AddCardRow, KlarnaRow, NativePayRow, ROW_GAP } from './rows';
import { SavedCardOption } from './SavedCardOption';

const { CREDIT_CARD, NATIVE, KLARNA } = PAYMENT_METHOD_CODES;
const of = payment.selectors;

const SELECTORS = {
  account: {
    isCard: of.selectIsCC,
    canUseNative: of.selectCanUseNative,
    isNative: of.selectIsNative,
    canUseKlarna: of.selectCanUseKlarna,
    isKlarna: of.selectIsKlarna,
  },
  cart: {
    isCard: of.selectIsCCInCart,
    canUseNative: of.selectCanUseNativeInCart,
    isNative: of.selectIsNativeInCart,
    canUseKlarna: of.selectCanUseKlarnaInCart,
    isKlarna: of.selectIsKlarnaInCart,
  },
};

type Props = {
  /** Offers all methods that the account has, or only those that the cart allows too. */
  scope: keyof typeof SELECTORS;
  bottomInset: number;
  /** Gets the method's code. A chosen card is made the default card right after. */
  onChoose: (code: string) => void;
  onEditCard: (cardId: string) => void;
  onAddFirstCard: () => void;
  onAddAnotherCard: () => void;
};

/** The saved cards and the other ways to pay, of which one is ticked. */
export function PaymentOptions({ scope, bottomInset, ...on }: Props) {
  const selectors = SELECTORS[scope];
  const cardIds = useAppSelector(cards.selectors.selectCardsIds);
  const isCard = useAppSelector(selectors.isCard);
  const canUseNative = useAppSelector(selectors.canUseNative);
  const isNative = useAppSelector(selectors.isNative);
  const canUseKlarna = useAppSelector(selectors.canUseKlarna);
  const isKlarna = useAppSelector(selectors.isKlarna);
  const makeDefault = useAction(setPrimaryCard.creators.fetch);
  const fetchCards = useAction(cards.creators.fetch);
  useTryAgain(useAppSelector(cards.selectors.selectHasFailedToLoad), () => fetchCards());

  const choose = (code: string) => {
    LayoutAnimation.easeInEaseOut();
    on.onChoose(code);
  };
  const dimsWhenPressed = scope === 'account';
  return (
    <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottomInset + 16 }]}>
      {cardIds.length === 0 && <AddCardRow onPress={on.onAddFirstCard} />}
      <View
        role="radiogroup"
        accessibilityLabel={t('paymentInformation.title')}
        style={styles.rows}
      >
        {cardIds.map((cardId, index) => (
          <SavedCardOption
            key={cardId}
            cardId={cardId}
            isFirst={index === 0}
            isCardPayment={isCard}
            dimsWhenPressed={dimsWhenPressed}
            onChoose={() => {
              choose(CREDIT_CARD);
              makeDefault({ data: { source: cardId } });
            }}
            onEdit={() => on.onEditCard(cardId)}
          />
        ))}
        {canUseNative && (
          <NativePayRow
            selected={isNative}
            dimsWhenPressed={dimsWhenPressed}
            onPress={() => choose(NATIVE)}
          />
        )}
        {canUseKlarna && <KlarnaRow selected={isKlarna} onPress={() => choose(KLARNA)} />}
      </View>
      {cardIds.length > 0 && <AddCardLinkButton onPress={on.onAddAnotherCard} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 16, paddingHorizontal: 16, rowGap: ROW_GAP },
  rows: { rowGap: ROW_GAP },
});
