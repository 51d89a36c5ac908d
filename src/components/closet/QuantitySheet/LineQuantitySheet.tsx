import { useSelectorFor } from '@/hooks/core/store';
import { useGoBackSoon } from '@/hooks/core/useGoBackSoon';
import { productSize } from '@/state/closet/productSize';
import { QuantityOption, QuantitySheet } from './QuantitySheet';

type Props = { productId: string; quantity: number; onPick: (quantity: number) => void };

/** The quantities that a cart line may have. Closes after the pick. */
export function LineQuantitySheet({ productId, quantity, onPick }: Props) {
  const max = useSelectorFor(productSize.selectors.selectMaxQuantity, productId);
  const stock = useSelectorFor(productSize.selectors.selectStock, productId) ?? Infinity;
  const close = useGoBackSoon();
  const pick = (value: number) => {
    onPick(value);
    close();
  };
  return (
    <QuantitySheet
      max={max}
      renderOption={value => (
        <QuantityOption
          value={value}
          isSelected={value === quantity}
          disabled={value > stock}
          onItemPress={pick}
        />
      )}
    />
  );
}
