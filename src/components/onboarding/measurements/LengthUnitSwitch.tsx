import type { StyleProp, ViewStyle } from 'react-native';
import { LENGTH_UNITS } from '@/state/account/profileTexts';
import type { FormField } from '@/ui/Form/createForm';
import { FormRadio } from '@/ui/Form/FormRadio';

type Props = { field: FormField<string | undefined>; style?: StyleProp<ViewStyle> };

export function LengthUnitSwitch(props: Props) {
  return <FormRadio {...props} options={LENGTH_UNITS} />;
}
