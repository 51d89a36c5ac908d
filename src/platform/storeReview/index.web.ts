/** A browser has no dialog of its own. */
export { openStorePage as askForReview } from './openStorePage';
