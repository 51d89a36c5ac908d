import { type RefObject, useEffect, useRef, useState } from 'react';
import { useOnChange, useUnmountEffect } from '@/hooks/core/lifecycle';
import { useAction, useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { CREDIT_CARDS, explainers } from '@/state/onboarding/explainers';
import { cards, deleteCard } from '@/state/payments/cards';
import { modal } from '@/state/shell/modal';
import type { SwipeRowHandle } from '@/ui/SwipeRow/SwipeRow';
import { getCardIcon } from '../cardIcons';
import { CardOptionRow } from './CardOptionRow';

/** When each step of the swipe demo starts, in milliseconds. */
const OPEN_AT = 200;
const CLOSE_AT = 600;
const END_AT = 1000;

/** Opens and closes the first card's row by itself, once on each phone. True while that plays. */
const useCardsSwipeDemo = (row: RefObject<SwipeRowHandle | null>, isFirst: boolean) => {
  const wasSeen = useAppSelector(explainers.selectors.selectWasCardsIntroSeen);
  const [isDemoMode, setIsDemoMode] = useState(isFirst && !wasSeen);
  const setIsVisible = useAction(explainers.creators.setIsVisible);
  useEffect(() => {
    if (!isDemoMode) {
      return;
    }
    const timers = [
      setTimeout(() => row.current?.openRight(), OPEN_AT),
      setTimeout(() => row.current?.close(), CLOSE_AT),
      setTimeout(() => {
        setIsDemoMode(false);
        setIsVisible({ type: CREDIT_CARDS, isSeen: true });
      }, END_AT),
    ];
    return () => timers.forEach(clearTimeout);
  }, [isDemoMode, row]);
  return isDemoMode;
};

/** Milliseconds until the actions close by themselves, and until the card's form covers them. */
const STAYS_OPEN = 3000;
const CLOSES_AFTER_EDIT = 500;

type Props = {
  cardId: string;
  isFirst: boolean;
  /** The customer pays by card, be it this one or another. */
  isCardPayment: boolean;
  dimsWhenPressed: boolean;
  onChoose: () => void;
  onEdit: () => void;
};

export function SavedCardOption({ cardId, isFirst, isCardPayment, ...props }: Props) {
  const { selectCard, selectHiddenCardNo, selectDefaultCardId } = cards.selectors;
  const card = useSelectorFor(selectCard, cardId);
  const cardNo = useSelectorFor(selectHiddenCardNo, cardId);
  const defaultCardId = useAppSelector(selectDefaultCardId);
  const isLeaving = useSelectorFor(deleteCard.selectors.selectItemLoading, cardId);
  const openModal = useAction(modal.creators.open);

  const swipeable = useRef<SwipeRowHandle>(null);
  const isDemoMode = useCardsSwipeDemo(swipeable, isFirst);
  const close = () => swipeable.current?.close();
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined);
  const closeAfter = (delay: number) => {
    clearTimeout(closing.current);
    closing.current = setTimeout(close, delay);
  };
  useUnmountEffect(() => clearTimeout(closing.current));
  useOnChange(defaultCardId, close);
  useOnChange(isCardPayment, close);

  if (!card || isLeaving) {
    return null;
  }
  const { brand, last4, editable } = card;
  return (
    <CardOptionRow
      Icon={getCardIcon(brand)}
      cardNo={cardNo}
      label={t('payments.cardEndingIn', { brand, last4 })}
      selected={isCardPayment && cardId === defaultCardId}
      dimsWhenPressed={props.dimsWhenPressed}
      onPress={() => {
        close();
        props.onChoose();
      }}
      swipeable={swipeable}
      isDemoMode={isDemoMode}
      onOptionsOpen={() => closeAfter(STAYS_OPEN)}
      canRemoveCard={cardId !== defaultCardId}
      onCardEditPress={() => {
        props.onEdit();
        closeAfter(CLOSES_AFTER_EDIT);
      }}
      onCardRemovePress={() => openModal({ routeName: 'RemoveCard', params: { cardId, editable } })}
    />
  );
}
