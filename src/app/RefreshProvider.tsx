import { Fragment, type ReactNode, useCallback, useState } from 'react';
import { RefreshContext } from '@/hooks/shell/refresh';

export function RefreshProvider({ children }: { children?: ReactNode }) {
  const [round, setRound] = useState(0);
  const refresh = useCallback(() => setRound(last => last + 1), []);
  return (
    <RefreshContext value={refresh}>
      <Fragment key={round}>{children}</Fragment>
    </RefreshContext>
  );
}
