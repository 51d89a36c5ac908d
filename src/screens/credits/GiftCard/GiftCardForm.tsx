import { StyleSheet } from 'react-native';
import { t } from '@/i18n/t';
import { ACCESSIBILITY } from '@/theme/ids';
import { BackButton } from '@/ui/BackButton/BackButton';
import { DarkField } from '@/ui/Field/Field';
import type { Form } from '@/ui/Form/createForm';
import { FormTextField } from '@/ui/Form/FormTextField';
import { SubmitButton } from '@/ui/Form/SubmitButton';
import { useFormState } from '@/ui/Form/useForm';
import { IconSection } from '@/ui/IconSection/IconSection';
import { KeyboardScrollView } from '@/ui/KeyboardScrollView/KeyboardScrollView';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';
import { StepPicture } from '@/ui/StepPicture/StepPicture';

const SHORT_CODE = 6;
const LONG_CODE = 16;

type Props = { form: Form<{ code: string }>; isLoading: boolean };

export function GiftCardForm({ form, isLoading }: Props) {
  const isReady = useFormState(form, ({ values }) =>
    [SHORT_CODE, LONG_CODE].includes(values.code.length),
  );
  return (
    <ScreenHeader title={t('settings.redeemGiftCard')} headerLeft={BackButton}>
      <KeyboardScrollView keyboardOffset={90} contentContainerStyle={styles.page}>
        <IconSection
          Icon={Picture}
          title={t('redeemGiftCard.title')}
          info={t('redeemGiftCard.info')}
        />
        <DarkField label={t('redeemGiftCard.code')}>
          <FormTextField
            field={form.field('code')}
            testID={ACCESSIBILITY.RedeemGiftCardCode}
            placeholder={t('redeemGiftCard.inputCode')}
            // Copied codes come with blanks. A length that the field itself limits would count them.
            onChangeText={text => {
              const code = text.replace(/\s/g, '');
              // Typed into a full code, a further character must not push out the last one.
              if (code.length <= LONG_CODE || form.getState().values.code.length < LONG_CODE) {
                form.setValues({ code: code.slice(0, LONG_CODE) });
              }
            }}
            onFocus={() => form.setError('code', undefined)}
          />
        </DarkField>
        <SubmitButton
          form={form}
          testID={ACCESSIBILITY.RedeemGiftCardCodeSubmit}
          isLoading={isLoading}
          type={isReady ? 'primary' : 'dimmedDarkDisabled'}
          fullyDisabled={!isReady}
        >
          {t('redeemGiftCard.redeem')}
        </SubmitButton>
      </KeyboardScrollView>
    </ScreenHeader>
  );
}

const Picture = () => <StepPicture name="gift" />;

const styles = StyleSheet.create({ page: { paddingHorizontal: 16, paddingVertical: 24 } });
