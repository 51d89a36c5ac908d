import AsyncStorage from '@react-native-async-storage/async-storage';

/** What the phone keeps between runs, as texts by key. Not for secrets. */
export type Storage = {
  readAll(keys: readonly string[]): Promise<Readonly<Record<string, string | null>>>;
  write(key: string, value: string): Promise<void>;
};

export const storage: Storage = {
  readAll: async keys => Object.fromEntries(await AsyncStorage.multiGet(keys)),
  write: (key, value) => AsyncStorage.setItem(key, value),
};
