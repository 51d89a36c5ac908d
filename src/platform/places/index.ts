import { readAnswer } from './answer';
import { PLACES_KEY, placesWithoutKey } from './key';
import type { PlaceDetails, Places, Suggestion } from './types';

const ADDRESS = 'https://maps.googleapis.com/maps/api/place';

async function ask<Answer>(path: string, query: Record<string, string>): Promise<Answer> {
  const settings = new URLSearchParams({ ...query, key: PLACES_KEY, language: 'en' });
  return readAnswer(await fetch(`${ADDRESS}/${path}/json?${settings}`));
}

const googlePlaces: Places = {
  async suggest(input) {
    const query = { input, components: 'country:us', types: 'address' };
    const answer = await ask<{ predictions?: readonly Suggestion[] }>('autocomplete', query);
    return answer.predictions ?? [];
  },
  async fetchDetails({ place_id }) {
    const query = { place_id, fields: 'address_component' };
    const answer = await ask<{ result?: PlaceDetails }>('details', query);
    return answer.result ?? {};
  },
};

export const places = PLACES_KEY ? googlePlaces : placesWithoutKey;
