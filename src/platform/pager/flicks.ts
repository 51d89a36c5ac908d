type Place = { y: number; time: number };

/** The speed, in points a millisecond, from which a release is a fling, however short the drag. */
const THROW = 0.3;
/** Milliseconds of rest after which a release is no longer a fling. */
const FORGOTTEN = 100;

/** Follows a finger. Says where the deck goes from a page once the finger lets go. */
export const createFlickReader = () => {
  let places: readonly Place[] = [];
  return {
    move: (y: number, time: number) => {
      places = [...places.filter(place => time - place.time < FORGOTTEN), { y, time }];
    },
    /** `way`: how far the deck was dragged from its page, in pages. */
    release: (way: number, time: number): 1 | 0 | -1 => {
      const recent = places.filter(place => time - place.time < FORGOTTEN);
      const [first, last] = [recent[0], recent.at(-1)];
      places = [];
      const speed =
        first && last && last !== first ? (first.y - last.y) / (last.time - first.time) : 0;
      if (Math.abs(speed) > THROW) {
        // Flung back towards its page, the deck stays there.
        return speed * way > 0 ? (speed > 0 ? 1 : -1) : 0;
      }
      return Math.abs(way) > 0.5 ? (way > 0 ? 1 : -1) : 0;
    },
  };
};
