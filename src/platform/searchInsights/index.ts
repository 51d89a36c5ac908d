import type { InsightsClient } from 'search-insights';
import { Config } from '@/config/build';

/** The search's answer supplies `index` and `queryID`; Algolia takes no click without them. */
type SearchClick = {
  eventName: string;
  userToken: string | undefined;
  objectIDs: string[];
  positions: number[];
  index?: string;
  queryID?: string;
};

export const hasSearchInsights = () => Config.ALGOLIA_API_KEY !== '';

let client: InsightsClient | undefined;

/** By its named exports: the package's builds differ in what their default export is. */
const loadClient = () => {
  const library: typeof import('search-insights') = require('search-insights');
  const insights = library.createInsightsClient(library.getRequesterForBrowser());
  insights('init', { appId: Config.ALGOLIA_APP_ID, apiKey: Config.ALGOLIA_API_KEY });
  return insights;
};

/** Sends a click on a search result to Algolia. Never rejects. */
export const reportSearchClick = async ({ index, queryID, ...click }: SearchClick) => {
  if (!index || !queryID) {
    return;
  }
  try {
    client ??= loadClient();
    await client('clickedObjectIDsAfterSearch', { ...click, index, queryID });
  } catch {
    // A lost click is of no concern to the customer.
  }
};
