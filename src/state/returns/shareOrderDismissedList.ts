import { createLocalSlice } from '../kit';

type State = { modal: readonly string[]; tooltip: readonly string[] };

const initialState: State = { modal: [], tooltip: [] };

/** The orders for which the invitation to share has been seen. */
export const shareOrderDismissedList = createLocalSlice('shareOrderDismissedList', {
  initialState,
  persisted: {},
  dontResetOnLogoutSuccess: true,
  actions: {
    setModalSeen: ({ modal }, orderId: string) => ({ modal: [...modal, orderId] }),
    setTooltipSeen: ({ tooltip }, orderId: string) => ({ tooltip: [...tooltip, orderId] }),
  },
  selectors: {
    selectModalSeen: ({ modal }, orderId: string) => modal.includes(orderId),
    selectTooltipSeen: ({ tooltip }, orderId: string) => tooltip.includes(orderId),
  },
});
