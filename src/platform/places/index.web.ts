import { readAnswer } from './answer';
import { PLACES_KEY, placesWithoutKey } from './key';
import type { Places } from './types';

// The Places API that phones use refuses browsers (CORS); the newer one has the same places in
// another format.
const ADDRESS = 'https://places.googleapis.com/v1/places';

type Answer = {
  suggestions?: readonly {
    placePrediction?: { placeId: string; text: { text: string } };
  }[];
};
type Details = {
  addressComponents?: readonly {
    longText: string;
    shortText: string;
    types: readonly string[];
  }[];
};

const key = new URLSearchParams({ key: PLACES_KEY });

const googlePlaces: Places = {
  async suggest(input) {
    const answer = await fetch(`${ADDRESS}:autocomplete?${key}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({
        input,
        languageCode: 'en',
        includedRegionCodes: ['us'],
        includedPrimaryTypes: ['street_address', 'route', 'premise', 'subpremise'],
      }),
    });
    const { suggestions = [] } = await readAnswer<Answer>(answer);
    return suggestions.flatMap(({ placePrediction: place }) =>
      place ? [{ place_id: place.placeId, description: place.text.text }] : [],
    );
  },
  async fetchDetails({ place_id }) {
    const address = `${ADDRESS}/${encodeURIComponent(place_id)}`;
    const answer = await fetch(`${address}?${key}&languageCode=en&fields=addressComponents`);
    const { addressComponents = [] } = await readAnswer<Details>(answer);
    return {
      address_components: addressComponents.map(({ longText, shortText, types }) => ({
        long_name: longText,
        short_name: shortText,
        types,
      })),
    };
  },
};

export const places = PLACES_KEY ? googlePlaces : placesWithoutKey;
