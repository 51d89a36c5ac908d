import { StyleSheet } from 'react-native';
import { JeansSizeField, SizeSelectField } from '@/components/onboarding/sizes/sizeFields';
import type { SizesValues } from '@/components/onboarding/sizes/sizesForm';
import { t } from '@/i18n/t';
import { BOTTOM_SIZE, JEAN_SIZE, SHOE_SIZE, TOP_SIZE } from '@/state/account/profileFields';
import {
  BOTTOM_SIZE_OPTIONS,
  SHOE_SIZE_OPTIONS,
  TOP_SIZE_OPTIONS,
} from '@/state/account/profileTexts';
import { BackButton } from '@/ui/BackButton/BackButton';
import { DarkField } from '@/ui/Field/Field';
import type { Form } from '@/ui/Form/createForm';
import { KeyboardScrollView } from '@/ui/KeyboardScrollView/KeyboardScrollView';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';

const top = t('clothingSizes.topSize');
const bottom = t('clothingSizes.bottomSize');
const jeans = t('clothingSizes.jeanSize');
const shoes = t('clothingSizes.shoeSize');

export function ClothingSizesLayout({ form }: { form: Form<SizesValues> }) {
  return (
    <ScreenHeader title={t('myAccount.clothingSizes')} headerLeft={BackButton}>
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <DarkField label={top}>
          <SizeSelectField label={top} field={form.field(TOP_SIZE)} options={TOP_SIZE_OPTIONS} />
        </DarkField>
        <DarkField label={bottom}>
          <SizeSelectField
            label={bottom}
            field={form.field(BOTTOM_SIZE)}
            options={BOTTOM_SIZE_OPTIONS}
          />
        </DarkField>
        <DarkField label={jeans}>
          <JeansSizeField
            label={jeans}
            field={form.field(JEAN_SIZE)}
            unitField={form.field('sizing')}
          />
        </DarkField>
        <DarkField label={shoes}>
          <SizeSelectField
            label={shoes}
            field={form.field(SHOE_SIZE)}
            options={SHOE_SIZE_OPTIONS}
          />
        </DarkField>
      </KeyboardScrollView>
    </ScreenHeader>
  );
}

const styles = StyleSheet.create({ page: { padding: 20 } });
