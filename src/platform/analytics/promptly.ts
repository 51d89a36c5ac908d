const PATIENCE = 3000;

/**
 * Sign-in waits for analytics. So the answer comes after a few seconds at the latest, and a
 * failure counts as no answer; what was begun goes on by itself.
 */
export function promptly<T>(work: Promise<T>): Promise<T | undefined> {
  return new Promise(resolve => {
    const timer = setTimeout(() => resolve(undefined), PATIENCE);
    const finish = (answer?: T) => {
      clearTimeout(timer);
      resolve(answer);
    };
    work.then(finish, () => finish());
  });
}
