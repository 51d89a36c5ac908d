import { createContext, useContext } from 'react';

/** The label of the frame around a field: the field's name for those who can't see the frame. */
export const FieldLabelContext = createContext<string | undefined>(undefined);

export const useFieldLabel = () => useContext(FieldLabelContext);
