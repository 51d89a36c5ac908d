import { StyleSheet } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { useViewFiltersResults } from '@/hooks/search/filterNavigation';
import { t } from '@/i18n/t';
import { Button } from '@/ui/Button/Button';

const MARGIN = 24;

export function ResultsButton({ onPress }: { onPress: () => void }) {
  const marginBottom = Math.max(MARGIN, useLayout().bottomInset);
  return (
    <Button onPress={onPress} style={[styles.button, { marginBottom }]}>
      {t('filters.viewResults')}
    </Button>
  );
}

/** Leads to the Shop tab or the brand's page, whichever opened the sheets. */
export function ViewResultsButton() {
  return <ResultsButton onPress={useViewFiltersResults()} />;
}

const styles = StyleSheet.create({ button: { marginTop: MARGIN, marginHorizontal: 48 } });
