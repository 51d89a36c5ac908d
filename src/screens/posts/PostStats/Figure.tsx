import { type ReactNode, useContext } from 'react';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { LoaderContext } from '@/ui/ShimmerLoader/loaderContext';
import { BoldText } from '@/ui/Text/Text';

type Props = { size: number; color?: string; children: ReactNode };

/** A number on one line, or a block of its height while the statistics load. */
export function Figure({ size, color, children }: Props) {
  const { isLoading } = useContext(LoaderContext);
  const height = Math.round(1.25 * size);
  return isLoading ? (
    <LoaderPlaceholder width={60} height={height} borderRadius={6} marginBottom={0} />
  ) : (
    <BoldText
      fontSize={size}
      color={color}
      numberOfLines={1}
      style={{ height, lineHeight: height }}
    >
      {children}
    </BoldText>
  );
}
