/**
 * For all tests of a file, or of a `describe`, the app's clock runs so many times as fast: its pauses and
 * new tries take less. The local service keeps to real time.
 */
export const hurry = (times: number) => {
  const { setTimeout } = globalThis;
  beforeAll(() => {
    Object.assign(globalThis, {
      setTimeout: (run: () => void, milliseconds = 0) => setTimeout(run, milliseconds / times),
    });
  });
  afterAll(() => {
    Object.assign(globalThis, { setTimeout });
  });
};
