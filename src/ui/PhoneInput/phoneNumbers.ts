import { addressFields } from '@/config/formFields';
import { VALIDATORS } from '@/utils/measurementRules';

/** The number without the country's prefix and without blanks: what a form holds. */
export function normalizePhone(text: string): string;
export function normalizePhone(text: string | null | undefined): string | undefined;
export function normalizePhone(text: string | null | undefined) {
  return text?.replace(/\s|\+1/g, '');
}

/** "+1 (310) 555-0123". What is no phone number stays as it is. */
export const formatPhoneNumber = (value: string) => {
  const [, area, exchange, line] = /^1?(\d{3})(\d{3})(\d{4})$/.exec(value.replace(/\D/g, '')) ?? [];
  return area ? `+1 (${area}) ${exchange}-${line}` : value;
};

/** The rules of a form with one phone number. */
export const phoneValidationSchema = {
  [addressFields.phone]: VALIDATORS.phoneNumber,
};
