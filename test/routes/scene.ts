import { aCustomer } from '../../service/builders/aCustomer';
import type { Service } from '../../service/startService';
import { NO_INTRO } from '../intro';

/** The persisted state of an app that asks nothing before the Feed. */
export const STRAIGHT_TO_FEED = {
  ...NO_INTRO,
  '@state/app': { anonymousUserFeedPreference: 'for-women' },
};

/**
 * What examples draw their parameters from. The ids belong together: one look of the world. The
 * customer is a new one, unless `email` names one of the world's own.
 */
export const createScene = (service: Service, email = '') => {
  const { world } = service;
  const [look] = world.looks;
  const product = look?.item;
  if (!look?.user || !product?._id || !product.sizelessSku || !product.brandId) {
    throw new Error('The first look of the world lacks its author, its product or its brand');
  }
  return {
    service,
    world,
    /** Of the customer who is signed in, if anybody is. */
    account:
      world.accounts.find(email) ?? world.accounts.add(aCustomer({ feedPreference: 'for-women' })),
    postId: look._id,
    userId: look.user._id,
    productId: product._id,
    sizelessSku: product.sizelessSku,
    brandId: product.brandId,
  };
};

export type Scene = ReturnType<typeof createScene>;
