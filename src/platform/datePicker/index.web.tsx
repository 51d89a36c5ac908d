import { format } from 'date-fns/format';
import type { DatePicker, PickerProps } from './types';

const FORMATS = { date: 'yyyy-MM-dd', time: 'HH:mm' };

/** A day keeps the time of day that it had, and a time its day. */
const merge = (mode: PickerProps['mode'], value: Date, text: string) => {
  const [first = 0, second = 0, third = 0] = text.split(/[-:]/).map(Number);
  const date = new Date(value);
  if (mode === 'date') {
    date.setFullYear(first, second - 1, third);
  } else {
    date.setHours(first, second);
  }
  return date;
};

function Picker({ mode, value, minDate, maxDate, label, isDark, onPick }: PickerProps) {
  const shown = format(value, FORMATS[mode]);
  return (
    <input
      type={mode}
      required
      aria-label={label}
      defaultValue={shown}
      min={minDate && mode === 'date' ? format(minDate, FORMATS.date) : undefined}
      max={maxDate && mode === 'date' ? format(maxDate, FORMATS.date) : undefined}
      // A browser lets a half-typed or out-of-range day be typed: it is not picked, and does not stay.
      onChange={({ target }) => target.validity.valid && onPick(merge(mode, value, target.value))}
      onBlur={({ target }) => {
        target.value = shown;
      }}
      style={{
        alignSelf: 'stretch',
        marginTop: 24,
        padding: 14,
        border: '1px solid #8888',
        borderRadius: 8,
        background: 'none',
        font: '20px Montserrat-Regular, system-ui, sans-serif',
        colorScheme: isDark ? 'dark' : 'light',
      }}
    />
  );
}

export const datePicker: DatePicker = { isDialog: false, Picker };
