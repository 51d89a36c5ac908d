/** An e-mail or a text message. `code` is what the customer is to type or to follow. */
export type Letter = { to: string; text: string; code: string };

/** What the service would send outside the app. Nothing leaves this machine. */
export const createOutbox = () => {
  const letters: Letter[] = [];
  const readers: ((letter: Letter) => void)[] = [];
  return {
    letters: letters as readonly Letter[],
    send(letter: Letter) {
      letters.push(letter);
      for (const read of readers) {
        read(letter);
      }
    },
    onLetter(read: (letter: Letter) => void) {
      readers.push(read);
    },
    /** Whether this was the last code sent to them. */
    confirms: (to: string, code: string) =>
      letters.findLast(letter => letter.to === to)?.code === code,
    /** Who got this code. */
    findReceiver: (code: string) => letters.findLast(letter => letter.code === code)?.to,
  };
};

export type Outbox = ReturnType<typeof createOutbox>;
