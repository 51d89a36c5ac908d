import { account } from './account';
import { boxes } from './boxes';
import { camera } from './camera';
import { cart } from './cart';
import { checkout } from './checkout';
import { credits } from './credits';
import { discover } from './discover';
import { forms } from './forms';
import { general } from './general';
import { live } from './live';
import { messages } from './messages';
import { onboarding } from './onboarding';
import { orders } from './orders';
import { posts } from './posts';
import { products } from './products';
import { profile } from './profile';
import { returns } from './returns';
import { settings } from './settings';
import { sheets } from './sheets';

/** Every text that the app shows, by area and name. */
export const texts = {
  ...general,
  ...forms,
  ...sheets,
  ...account,
  ...onboarding,
  ...profile,
  ...settings,
  ...posts,
  ...camera,
  ...messages,
  ...products,
  ...discover,
  ...cart,
  ...checkout,
  ...orders,
  ...boxes,
  ...returns,
  ...credits,
  ...live,
};
