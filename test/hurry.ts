/**
 * For all tests of a file, or of a `describe`, the app's clock runs so many times as fast: its pauses and
 * new tries take less. The local service keeps to real time.
 */
export const hurry = (times: number) => {
  const { setTimeout } = globalThis;
  beforeAll(() => {
    jest.mocked(performance.now).mockImplementation(() => times * Date.now());
    Object.assign(globalThis, {
      setTimeout: (run: () => void, milliseconds = 0) => setTimeout(run, milliseconds / times),
    });
  });
  afterAll(() => {
    jest.mocked(performance.now).mockImplementation(Date.now);
    Object.assign(globalThis, { setTimeout });
  });
};
