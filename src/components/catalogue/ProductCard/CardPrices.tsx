import { View } from 'react-native';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { RegularText } from '@/ui/Text/Text';

type Props = { initialPrice: string; specialPrice: string; priceID: string; struckID: string };

/** The price to pay and, where it is a reduced one, the list price struck through. */
export function CardPrices({ initialPrice, specialPrice, priceID, struckID }: Props) {
  const styles = useStyles();
  return (
    <View style={styles.row}>
      <RegularText testID={priceID} style={[styles.price, !!specialPrice && styles.reduced]}>
        {specialPrice || initialPrice}
      </RegularText>
      {!!specialPrice && (
        <RegularText testID={struckID} style={[styles.price, styles.struck]}>
          {initialPrice}
        </RegularText>
      )}
    </View>
  );
}

const useStyles = createStyles({
  row: { height: 20, flexDirection: 'row', justifyContent: 'space-between' },
  price: { fontSize: 11, lineHeight: 20, color: setTheme(COLORS.grey5, COLORS.grey7) },
  reduced: { color: COLORS.primary },
  struck: { marginRight: 4, fontSize: 10, textDecorationLine: 'line-through' },
});
