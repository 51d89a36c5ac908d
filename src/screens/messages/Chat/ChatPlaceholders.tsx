import type { ReactNode } from 'react';
import { StretchLoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';

const BLOCKS = [
  { width: '50%', height: 40, alignSelf: 'flex-start' },
  { width: '60%', height: 100, alignSelf: 'flex-start' },
  { width: '55%', height: 60, alignSelf: 'flex-end' },
  { width: '75%', height: 40, alignSelf: 'flex-start' },
  { width: '40%', height: 200, alignSelf: 'flex-end' },
  { width: '60%', height: 40, alignSelf: 'flex-start' },
  { width: '80%', height: 60, alignSelf: 'flex-end' },
] as const;

/** Stand for messages while the first page loads. Then the first gives way to the list. */
export function ChatPlaceholders({ children }: { children: ReactNode }) {
  return BLOCKS.map(({ width, height, alignSelf }, place) => (
    <StretchLoaderPlaceholder
      key={`${width} ${height}`}
      width={width}
      height={height}
      borderRadius={8}
      marginHorizontal={16}
      marginBottom={16}
      style={{ alignSelf }}
    >
      {place === 0 && children}
    </StretchLoaderPlaceholder>
  ));
}
