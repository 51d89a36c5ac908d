type Place = { y: number; time: number };

/** Points a millisecond at which a finger throws the page, however short its way was. */
const THROW = 0.3;
/** Milliseconds after which a finger that stopped no longer throws anything. */
const FORGOTTEN = 100;

/** Follows a finger. Says where the deck goes from a page once the finger lets go. */
export const createFlickReader = () => {
  let places: readonly Place[] = [];
  return {
    move: (y: number, time: number) => {
      places = [...places.filter(place => time - place.time < FORGOTTEN), { y, time }];
    },
    /** `way`: how far the deck was drawn from its page, in pages. */
    release: (way: number, time: number): 1 | 0 | -1 => {
      const recent = places.filter(place => time - place.time < FORGOTTEN);
      const [first, last] = [recent[0], recent.at(-1)];
      places = [];
      const speed =
        first && last && last !== first ? (first.y - last.y) / (last.time - first.time) : 0;
      if (Math.abs(speed) > THROW) {
        // Thrown back to where it came from, it stays.
        return speed * way > 0 ? (speed > 0 ? 1 : -1) : 0;
      }
      return Math.abs(way) > 0.5 ? (way > 0 ? 1 : -1) : 0;
    },
  };
};
