/** The browser talks to the processor without an SDK. */
export const initPayments = () => {};

export const takePaymentReturn = (_url: string) => false;
