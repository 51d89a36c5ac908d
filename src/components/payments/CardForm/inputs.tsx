import { createContext, useContext } from 'react';
import { InputMask } from '@/ui/InputMask/InputMask';
import type { InputViewProps } from '@/ui/TextInput/InputView';
import { CARD_DETAILS, DEFAULT_CARD_INDEX, getUnmaskedLength, type Mask } from '@/utils/masks';
import { getCardDetails } from './values';

export const CardTypeContext = createContext(CARD_DETAILS[DEFAULT_CARD_INDEX]);

export const EXPIRATION_MASK = '[00]/[00]';

const maskToPlaceholder = (mask: Mask) => '123456789'.slice(0, getUnmaskedLength(mask));

export function CardInput(input: InputViewProps) {
  return <InputMask {...input} mask={text => getCardDetails(text.replace(/\D/g, '')).mask} />;
}

export function ExpirationDateInput(input: InputViewProps) {
  return <InputMask {...input} mask={EXPIRATION_MASK} useMaskedValue clean={shortenYear} />;
}

/** Autofill may bring "06/2027". */
const shortenYear = (text: string) => text.replace(/^(\d\d) ?\/ ?20(\d\d)$/, '$1/$2');

export function CVCInput(input: InputViewProps) {
  const { cvcMask } = useContext(CardTypeContext);
  return <InputMask {...input} mask={cvcMask} placeholder={maskToPlaceholder(cvcMask)} />;
}
