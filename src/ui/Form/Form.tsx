import {
  createContext,
  type ReactNode,
  useContext,
  useLayoutEffect,
  useMemo,
  useReducer,
  useState,
  useSyncExternalStore,
} from 'react';
import type { KeyboardTypeOptions } from 'react-native';
import { IS_IOS } from '@/config/build';

type Focusable = { focus?: () => void; isFocused?: () => boolean };

type Place = { readonly name: string; readonly keyboardType?: KeyboardTypeOptions };

/**
 * Where the fields of a form stand, for the return key and what it does. React runs the effects of
 * one render from top to bottom, so fields that report together report in their order. When one
 * comes later, all report again.
 */
function createFieldOrder() {
  let places: readonly Place[] = [];
  let isComplete = false;
  let reportAgain = () => {};
  const inputs = new Map<string, Focusable>();
  const listeners = new Set<() => void>();

  const notify = () => {
    for (const listener of [...listeners]) {
      listener();
    }
  };

  const positionOf = (name: string) => places.findIndex(place => place.name === name);

  const focusFirst = (candidates: readonly Place[]) => {
    for (const { name } of candidates) {
      const input = inputs.get(name);
      if (input?.focus) {
        input.focus();
        return;
      }
    }
  };

  /** Focuses the next field that can take the focus. The last one keeps it. */
  const handleSubmitEditing = (name: string) => focusFirst(places.slice(positionOf(name) + 1));

  return {
    add(place: Place) {
      places = [...places, place];
      if (isComplete) {
        reportAgain();
      }
      return () => {
        places = places.filter(other => other !== place);
        notify();
      };
    },
    /** Called when all fields of a render have reported their place. */
    complete(startReport: () => void) {
      isComplete = true;
      reportAgain = startReport;
      notify();
      return () => {
        isComplete = false;
      };
    },
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    getInputPosition: positionOf,
    getReturnKeyType(name: string): 'next' | 'done' {
      const position = positionOf(name);
      if (position === places.length - 1) {
        return 'done';
      }
      // That keyboard has no return key on iOS; the bar above it offers "Done".
      return IS_IOS && places[position]?.keyboardType === 'phone-pad' ? 'done' : 'next';
    },
    setInput(name: string, input: Focusable | null) {
      if (input) {
        inputs.set(name, input);
      } else {
        inputs.delete(name);
      }
    },
    handleInputFocusByName: (name: string) => inputs.get(name)?.focus?.(),
    handleSubmitEditing,
    /** For a field that is complete: focuses the next one, unless the customer is in another by now. */
    moveOn(name: string) {
      if (![...inputs].some(([other, input]) => other !== name && input.isFocused?.())) {
        handleSubmitEditing(name);
      }
    },
    handleBackSubmit: (name: string) =>
      focusFirst(places.slice(0, Math.max(positionOf(name), 0)).reverse()),
  };
}

type Order = ReturnType<typeof createFieldOrder>;

/** The order of a form's fields. When `report` changes, every field reports its place again. */
export const FormContext = createContext<{ order: Order; report: number } | undefined>(undefined);

/** Gives a field its place in the form around it. Without one, the field is a form of its own. */
export function useFormPlace(name: string, keyboardType?: KeyboardTypeOptions) {
  const [ownOrder] = useState(createFieldOrder);
  const { order, report } = useContext(FormContext) ?? { order: ownOrder, report: 0 };
  useLayoutEffect(() => order.add({ name, keyboardType }), [order, report, name, keyboardType]);
  return order;
}

export function useReturnKeyType(order: Order, name: string) {
  const read = () => order.getReturnKeyType(name);
  return useSyncExternalStore(order.subscribe, read, read);
}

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
