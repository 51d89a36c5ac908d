import { Config, IS_IOS } from '@/config/build';
import { BUNDLE_ID } from '../device';
import type { StoreEntry } from './types';

const get = async (url: string) => {
  const answer = await fetch(url);
  if (!answer.ok) {
    throw new Error(`The store answered ${answer.status}`);
  }
  return answer;
};

const askAppStore = async (): Promise<StoreEntry> => {
  const id = Config.IOS_APP_ID ? `id=${Config.IOS_APP_ID}` : `bundleId=${BUNDLE_ID}`;
  const { results } = await (await get(`https://itunes.apple.com/lookup?${id}`)).json();
  return { latestVersion: results?.[0]?.version, storeUrl: results?.[0]?.trackViewUrl };
};

/** Google Play has no lookup API, but its page holds the version among its data. */
const readPlayPage = async (): Promise<StoreEntry> => {
  const storeUrl = `https://play.google.com/store/apps/details?id=${BUNDLE_ID}`;
  const page = await (await get(`${storeUrl}&hl=en`)).text();
  return { latestVersion: /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(page)?.[1], storeUrl };
};

/** Asks the phone's store which version it has. Fails when the store can't be asked. */
export const fetchStoreEntry = IS_IOS ? askAppStore : readPlayPage;
