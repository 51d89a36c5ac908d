import { randomUUID } from 'node:crypto';
import type { World } from '../../world/world';

/** Sends the letter whose code proves that this address is the customer's. */
export const askToConfirmEmail = ({ outbox }: World, email: string) =>
  outbox.send({ to: email, text: 'Confirm your e-mail', code: randomUUID() });
