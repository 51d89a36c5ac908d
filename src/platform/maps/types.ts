type MapPlace = { latitude: number; longitude: number; title?: string };

/** Hands a place to a maps app. Where the phone has none, nothing happens. */
export type ShowLocation = (place: MapPlace) => void;
