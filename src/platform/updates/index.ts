import {
  checkForUpdateAsync,
  fetchUpdateAsync,
  isEmbeddedLaunch,
  isEnabled,
  reloadAsync,
  updateId,
} from 'expo-updates';
import type { OverTheAir } from './types';

/** Whoever publishes an update says so in the `extra` of its app configuration. */
const getIsMandatory = (manifest: object) => {
  const { extra } = manifest as {
    extra?: { expoClient?: { extra?: { isMandatory?: unknown } } };
  };
  return extra?.expoClient?.extra?.isMandatory === true;
};

export const overTheAir: OverTheAir = {
  label: isEmbeddedLaunch ? undefined : (updateId ?? undefined),
  // A build without an address for updates has none.
  getIsAvailable: async () => isEnabled && (await checkForUpdateAsync()).isAvailable,
  async install() {
    const result = isEnabled ? await fetchUpdateAsync() : undefined;
    return result?.isNew
      ? { kind: 'installed', isMandatory: getIsMandatory(result.manifest) }
      : { kind: 'nothingNew' };
  },
  restart: () => reloadAsync(),
};
