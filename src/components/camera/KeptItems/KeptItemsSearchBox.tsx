import { useEffect, useState } from 'react';
import { trackSearched } from '@/hooks/camera/chooseItemsTracking';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useThrottleCallback } from '@/hooks/core/timing';
import { t } from '@/i18n/t';
import { searchKeptItems } from '@/state/orders/searchKeptItems';
import { COLORS } from '@/theme/colors';
import { TEST_IDS } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { Icon } from '@/ui/Icon/Icon';
import { Loader } from '@/ui/Loader/Loader';
import { Input } from '@/ui/TextInput/Input';
import { SearchResetButton } from './SearchResetButton';

const SEARCH_INTERVAL = 300;
const ICON_SIZE = 22;

const SearchIcon = () => {
  const styles = useStyles();
  return useAppSelector(searchKeptItems.selectors.selectLoading) ? (
    <Loader size={ICON_SIZE} style={styles.spinner} />
  ) : (
    <Icon name="search" size={ICON_SIZE} color={COLORS.grey5} />
  );
};

const ResetButton = ({ onClick }: { onClick: () => void }) => (
  <SearchResetButton onPressReset={onClick} />
);

/** Narrows the kept items, for everybody who reads them. */
export function KeptItemsSearchBox() {
  const styles = useStyles();
  const [text, setText] = useState('');
  const fetch = useAction(searchKeptItems.creators.fetch);
  const search = useThrottleCallback(
    (data: string) => {
      trackSearched(data);
      fetch({ data });
    },
    [],
    SEARCH_INTERVAL,
  );
  useEffect(() => search(text), [search, text]);
  return (
    <Input
      value={text}
      onChangeText={setText}
      placeholder={t('invite.searchPlaceholder')}
      placeholderTextColor={COLORS.grey5}
      accessibilityLabel={t('invite.searchPlaceholder')}
      returnKeyType="search"
      LeftIcon={SearchIcon}
      hasResetButton
      ResetButton={ResetButton}
      testID={TEST_IDS.searchInput}
      style={styles.box}
      inputStyle={styles.text}
    />
  );
}

const useStyles = createStyles({
  box: {
    height: 40,
    marginHorizontal: 16,
    marginBottom: 16,
    borderWidth: 1,
    borderRadius: 54,
    borderColor: setTheme(COLORS.lightGray, COLORS.grey21),
    backgroundColor: COLORS.transparent,
  },
  text: { marginLeft: 8, fontSize: 12 },
  spinner: { transform: [{ scale: 0.75 }] },
});
