import { hasAction, isAvailableAsync, requestReview } from 'expo-store-review';
import { openStorePage } from './openStorePage';

/** Asks for a review: in the app where the phone can show that, else on the store's page. */
export const askForReview = async (): Promise<void> => {
  if ((await isAvailableAsync()) && (await hasAction())) {
    await requestReview().catch(openStorePage);
  } else {
    await openStorePage();
  }
};
