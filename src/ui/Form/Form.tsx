import { type ReactNode, useLayoutEffect, useMemo, useReducer, useState } from 'react';
import { createFieldOrder, FormContext } from './order';

/** Stands around a form's fields and leads from one to the next. It renders nothing itself. */
export function Form({ children }: { children: ReactNode }) {
  const [order] = useState(createFieldOrder);
  const [report, startReport] = useReducer((count: number) => count + 1, 0);
  useLayoutEffect(() => order.complete(startReport), [order, report]);
  return (
    <FormContext value={useMemo(() => ({ order, report }), [order, report])}>
      {children}
    </FormContext>
  );
}
