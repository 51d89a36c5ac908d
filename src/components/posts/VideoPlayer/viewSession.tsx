import { createContext, type ReactNode, useContext, useState } from 'react';
import { makeUuid } from '@/utils/uuid';

/** The id of one visit to a live show's page. Videos elsewhere have none. */
const ViewSessionIdContext = createContext<string | undefined>(undefined);

export function ViewSessionIdProvider({ children }: { children: ReactNode }) {
  const [id] = useState(makeUuid);
  return <ViewSessionIdContext value={id}>{children}</ViewSessionIdContext>;
}

export const useViewSessionId = () => useContext(ViewSessionIdContext);
