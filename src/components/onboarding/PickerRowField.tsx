import { DarkField } from '@/ui/Field/Field';
import { RightChevron, SelectedSizesBox } from './sizes/SelectedSizesBox';

type Props = { label: string; value?: string | null; onPress: () => void };

/** A labelled value that is changed in a sheet of its own. */
export function PickerRowField({ label, value, onPress }: Props) {
  return (
    <DarkField label={label}>
      <SelectedSizesBox selected={value ?? ''} onPress={onPress} RightIcon={RightChevron} />
    </DarkField>
  );
}
