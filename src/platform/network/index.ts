import { addEventListener } from '@react-native-community/netinfo';
import type { NetworkInfo, NetworkRecord } from './types';

export const networkInfo: NetworkInfo = {
  subscribe: onChange => addEventListener(record => onChange(record as NetworkRecord)),
};
