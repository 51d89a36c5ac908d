import type { CityAnswer } from '@/api/records/shell';
import { Refusal } from '../../http/refusal';
import { type Route, route } from '../../http/route';

/**
 * The first ZIP code of each region, with its state and one large city. The real backend knows every
 * town; this is enough for anyone's own code to name a place nearby.
 */
// biome-ignore format: a table
const REGIONS = [
  ['01001', 'MA', 'Boston'],        ['02801', 'RI', 'Providence'],   ['03001', 'NH', 'Manchester'],
  ['03901', 'ME', 'Portland'],      ['05001', 'VT', 'Burlington'],   ['06001', 'CT', 'Hartford'],
  ['07001', 'NJ', 'Newark'],        ['10001', 'NY', 'New York'],     ['15001', 'PA', 'Philadelphia'],
  ['19701', 'DE', 'Wilmington'],    ['20001', 'DC', 'Washington'],   ['20601', 'MD', 'Baltimore'],
  ['22001', 'VA', 'Richmond'],      ['24701', 'WV', 'Charleston'],   ['27001', 'NC', 'Charlotte'],
  ['29001', 'SC', 'Columbia'],      ['30001', 'GA', 'Atlanta'],      ['32001', 'FL', 'Miami'],
  ['35001', 'AL', 'Birmingham'],    ['37001', 'TN', 'Nashville'],    ['38601', 'MS', 'Jackson'],
  ['40001', 'KY', 'Louisville'],    ['43001', 'OH', 'Columbus'],     ['46001', 'IN', 'Indianapolis'],
  ['48001', 'MI', 'Detroit'],       ['50001', 'IA', 'Des Moines'],   ['53001', 'WI', 'Milwaukee'],
  ['55001', 'MN', 'Minneapolis'],   ['57001', 'SD', 'Sioux Falls'],  ['58001', 'ND', 'Fargo'],
  ['59001', 'MT', 'Billings'],      ['60001', 'IL', 'Chicago'],      ['63001', 'MO', 'St. Louis'],
  ['66001', 'KS', 'Wichita'],       ['68001', 'NE', 'Omaha'],        ['70001', 'LA', 'New Orleans'],
  ['71601', 'AR', 'Little Rock'],   ['73001', 'OK', 'Oklahoma City'], ['75001', 'TX', 'Dallas'],
  ['77001', 'TX', 'Houston'],       ['78601', 'TX', 'Austin'],       ['80001', 'CO', 'Denver'],
  ['82001', 'WY', 'Cheyenne'],      ['83201', 'ID', 'Boise'],        ['84001', 'UT', 'Salt Lake City'],
  ['85001', 'AZ', 'Phoenix'],       ['87001', 'NM', 'Albuquerque'],  ['88901', 'NV', 'Las Vegas'],
  ['90001', 'CA', 'Los Angeles'],   ['94001', 'CA', 'San Francisco'], ['96701', 'HI', 'Honolulu'],
  ['97001', 'OR', 'Portland'],      ['98001', 'WA', 'Seattle'],      ['99501', 'AK', 'Anchorage'],
] as const;

const LAST_CODE = '99950';

export const zipCodeRoutes: readonly Route[] = [
  route('GET /api/city/:zip', (call): CityAnswer => {
    const zip = /^(\d{5})(-\d{4})?$/.exec(call.values.zip)?.[1] ?? '';
    const region = REGIONS.findLast(([first]) => first <= zip && zip <= LAST_CODE);
    if (!region) {
      throw new Refusal(404, 'CI404', 'There is no such ZIP code.');
    }
    const [, state, city] = region;
    return { address: { city, state } };
  }),
];
