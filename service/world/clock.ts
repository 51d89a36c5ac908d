/** The world's time. It runs with the machine's until a test stops or sets it. */
export const createClock = () => {
  let offset = 0;
  let stoppedAt: number | null = null;

  const now = () => stoppedAt ?? Date.now() + offset;
  const set = (time: number) => {
    offset = time - Date.now();
    if (stoppedAt !== null) {
      stoppedAt = time;
    }
  };

  return {
    /** Milliseconds since 1970. */
    now,
    set,
    advance: (milliseconds: number) => set(now() + milliseconds),
    /** From now on only `set` and `advance` move it. */
    stop() {
      stoppedAt = now();
    },
  };
};

export type Clock = ReturnType<typeof createClock>;
