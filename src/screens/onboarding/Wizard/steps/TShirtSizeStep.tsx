/*
 * Asks for T-shirt sizes in two columns; the name must match the tshirtSize key of the step's
 * rules.
 */
import { t } from '@/i18n/t';
import { TOP_SIZE_OPTIONS } from '@/state/account/profileTexts';
import { SizeChoiceField } from './SizeChoiceField';

export function TShirtSizeStep() {
  return (
    <SizeChoiceField
      name="tshirtSize"
      title={t('wizard.tShirtSizeTitle')}
      options={TOP_SIZE_OPTIONS}
      numColumns={2}
    />
  );
}
