import type { CityAnswer } from '@/api/records/config';
import { Refusal } from '../../http/refusal';
import { type Route, route } from '../../http/route';

export const zipCodeRoutes: readonly Route[] = [
  route('GET /api/city/:zip', (call): CityAnswer => {
    if (!/^\d{5}$/.test(call.values.zip) || call.values.zip === '00000') {
      throw new Refusal(404, 'CI404', 'There is no such ZIP code.');
    }
    return { address: { city: 'Los Angeles', state: 'CA' } };
  }),
];
