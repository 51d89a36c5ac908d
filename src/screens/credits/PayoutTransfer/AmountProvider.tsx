import { createContext, type ReactNode, use, useState } from 'react';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { myBalance } from '@/state/credits/myBalance';
import { readAmount } from './amounts';

/** `typed` is there from the first key until the field is left. */
type Choice = { amount: number; isTyping?: boolean; typed?: string };

const useAmountChoice = () => {
  const balance = Math.max(0, Number(useAppSelector(myBalance.selectors.selectAmountAsFloat)));
  const [{ amount, isTyping = false, typed }, setChoice] = useState<Choice>({ amount: 0 });
  return {
    balance,
    amount,
    isTyping,
    text: typed ?? String(amount),
    /** What the field stands for at this moment. Null while its text is invalid. */
    shownAmount: typed === undefined ? amount : readAmount(typed, balance),
    /** Also ends the typing. */
    setAmount: useEvent((chosen: number) => setChoice({ amount: chosen })),
    startTyping: () => setChoice(now => ({ ...now, isTyping: true })),
    type: (text: string) => setChoice(now => ({ ...now, isTyping: true, typed: text })),
    /** Leaving the field without a key gives 0, and with an invalid text changes nothing. */
    endTyping: () =>
      setChoice(now =>
        now.isTyping ? { amount: readAmount(now.typed ?? '', balance) ?? now.amount } : now,
      ),
  };
};

const AmountContext = createContext<ReturnType<typeof useAmountChoice> | null>(null);

/** Holds the amount that the field, the slider and the button share. */
export function AmountProvider({ children }: { children: ReactNode }) {
  return <AmountContext value={useAmountChoice()}>{children}</AmountContext>;
}

export const useAmountContext = () => {
  const choice = use(AmountContext);
  if (!choice) {
    throw new Error('useAmountContext needs an AmountProvider');
  }
  return choice;
};
