/*
 * Shows the platform's date picker and passes the outcome to the `onChange` that came with the
 * route. Where the picker is a dialog, its pick goes straight to `finish`. Elsewhere the pick is
 * only kept in `value`, and the button under the wheel hands it to `finish`.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useEvent } from '@/hooks/core/useEvent';
import { t } from '@/i18n/t';
import { datePicker } from '@/platform/datePicker';
import { useDarkTheme } from '@/theme/theme';
import { BottomSheetModal } from '@/ui/BottomSheetModal/BottomSheetModal';
import { Button } from '@/ui/Button/Button';

const { Picker, isDialog } = datePicker;

/** Asks for a day or a time, and answers once: with what was picked, or without. */
export default function DatePicker() {
  const { goBack } = useNavigation();
  const mode = useNavigationParam('DatePicker', 'mode') ?? 'date';
  const minDate = useNavigationParam('DatePicker', 'minDate');
  const maxDate = useNavigationParam('DatePicker', 'maxDate');
  const onChange = useNavigationParam('DatePicker', 'onChange');
  const title = useNavigationParam('DatePicker', 'title') ?? t('sheetNames.DatePicker');
  const [value, setValue] = useState(useNavigationParam('DatePicker', 'value') ?? new Date());

  // A ref and not state: a second event in the same tick must already see the change, before any
  // new render.
  const hasAnswered = useRef(false);
  const finish = useEvent((date?: Date) => {
    if (!hasAnswered.current) {
      hasAnswered.current = true;
      // Without a date the answer is `dismissed`, and the second argument is undefined.
      onChange?.({ type: date ? 'set' : 'dismissed' }, date);
      goBack();
    }
  });
  // Drops whatever the picker passes along, which `finish` would otherwise take for a picked date.
  const dismiss = useEvent(() => finish());

  const picker = { mode, minDate, maxDate, value, label: title, isDark: useDarkTheme() };
  if (isDialog) {
    return <Picker {...picker} onPick={finish} onDismiss={dismiss} />;
  }
  // A wheel reports each of its turns: the hour would close the sheet before the minutes are set.
  return (
    <BottomSheetModal withCloseButton onClosePress={() => onChange?.({ type: 'dismissed' })}>
      <Picker {...picker} onPick={setValue} onDismiss={dismiss} />
      <Button size="large" onPress={() => finish(value)} style={styles.done}>
        {t('accessory.done')}
      </Button>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({ done: { alignSelf: 'stretch', marginTop: 24 } });
