import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';
import { useLayout } from '@/hooks/core/layout';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { RegularText } from '@/ui/Text/Text';

type Props = { Icon?: ComponentType; text: ReactNode };

function EmptyStateView({ Icon, text, bottomSpace }: Props & { bottomSpace: number }) {
  const styles = useStyles();
  return (
    <View style={[styles.block, { marginBottom: bottomSpace }]}>
      {Icon && <Icon />}
      <RegularText style={styles.text}>{text}</RegularText>
    </View>
  );
}

/** Takes the rest of a list that has a head and no items. */
export function EmptyState(props: Props) {
  const { topInset, bottomInset } = useLayout();
  return <EmptyStateView {...props} bottomSpace={topInset + bottomInset} />;
}

const useStyles = createStyles({
  block: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 32,
    borderTopWidth: 1,
    borderColor: setTheme(COLORS.grey2, COLORS.grey22),
  },
  text: { marginTop: 16, marginHorizontal: '10%', lineHeight: 20, textAlign: 'center' },
});
