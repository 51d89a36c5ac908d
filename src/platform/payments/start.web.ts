/** The browser talks to the processor without an SDK. */
export const initPayments = () => {};
