/** The system font of iOS draws the first character as the Apple logo. */
export const NATIVE_PAY_MARK = '\uf8ffPay';
