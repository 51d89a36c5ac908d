import AsyncStorage from '@react-native-async-storage/async-storage';
import type { Storage } from './types';

export type { Storage } from './types';

export const storage: Storage = {
  readAll: async keys => Object.fromEntries(await AsyncStorage.multiGet(keys)),
  write: (key, value) => AsyncStorage.setItem(key, value),
};
