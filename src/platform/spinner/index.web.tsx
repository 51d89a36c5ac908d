import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { t } from '@/i18n/t';

/** A browser draws the wheel as a progress bar, which needs a name. Phones name their own. */
export function Spinner(props: ActivityIndicatorProps) {
  return <ActivityIndicator accessibilityLabel={t('loading')} {...props} />;
}
