import type { ComponentProps } from 'react';
import type { ShopTabItem } from '@/api/records/discover';
import { CoverTile } from '@/components/discover/tiles/CoverTile';
import { useAction } from '@/hooks/core/store';
import { shop } from '@/state/discover/shop';

type Props = Pick<ComponentProps<typeof CoverTile>, 'style' | 'children'> & {
  department: ShopTabItem;
};

/** Chooses the department's tab. Unlike a tap on that tab, it keeps the chosen categories. */
export function DepartmentTile({ department: { value, label, meta }, ...props }: Props) {
  const setTab = useAction(shop.creators.setTab);
  return (
    <CoverTile
      {...props}
      raw
      label={meta?.displayLabel || label}
      image={meta?.image}
      blurHash={meta?.blurHash}
      fontSize={15}
      onPress={() => setTab({ value })}
    />
  );
}
