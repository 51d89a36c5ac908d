import { Config, IS_DEV_BUILD, IS_IOS } from '@/config/build';
import type { Places } from './types';

export const PLACES_KEY = IS_IOS ? Config.IOS_PLACES_API_KEY : Config.ANDROID_PLACES_API_KEY;

const SAMPLES = [
  ['742', 'Maple Street', 'Los Angeles', 'California', '90012'],
  ['1200', 'Market Street', 'Los Angeles', 'California', '90021'],
  ['88', 'Mulholland Drive', 'Los Angeles', 'California', '90068'],
  ['15', 'Sunset Boulevard', 'Los Angeles', 'California', '90026'],
] as const;
const KINDS = [
  'street_number',
  'route',
  'locality',
  'administrative_area_level_1',
  'postal_code',
] as const;

/**
 * Stands in where a build has no key: addresses are typed out. A developer's build knows a few
 * invented ones, so that picking can be tried.
 */
export const placesWithoutKey: Places = {
  async suggest(input) {
    if (!IS_DEV_BUILD) {
      return [];
    }
    return SAMPLES.map(([number, street, city, state]) => `${number} ${street}, ${city}, ${state}`)
      .map((description, index) => ({ place_id: String(index), description }))
      .filter(({ description }) => description.toLowerCase().includes(input.trim().toLowerCase()));
  },
  async fetchDetails({ place_id }) {
    const names = SAMPLES[Number(place_id)] ?? [];
    return {
      address_components: names.map((name, index) => ({
        long_name: name,
        short_name: name,
        types: [KINDS[index] ?? ''],
      })),
    };
  },
};
