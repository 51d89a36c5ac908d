import type { CustomerRecord } from '../service/builders/aCustomer';
import type { Service } from '../service/startService';

/** The tokens as the app keeps them after a sign-in. A customer without an account gets one. */
export const issueCredentials = ({ world: { accounts } }: Service, customer: CustomerRecord) => {
  const { expires_in, ...tokens } = accounts.issue(
    accounts.find(customer.email) ?? accounts.add(customer),
  );
  return { ...tokens, expiresTs: Date.now() + expires_in };
};
