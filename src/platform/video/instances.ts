let alive = 0;

/** Counts a player until the returned function is called. */
export const countInstance = () => {
  alive += 1;
  return () => {
    alive -= 1;
  };
};

/** The players that hold a decoder now. */
export const getInstanceCount = async () => alive;
