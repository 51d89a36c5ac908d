const SAMPLE_RATE = 44_100;
const SAMPLE_BYTES = 2;
const HEADER_BYTES = 44;

const toWord = (tag: string) => [...tag].reduceRight((word, c) => word * 256 + c.charCodeAt(0), 0);
const toPair = (first: number, second: number) => first + second * 0x10000;

/** A WAV file of that many seconds of silence, in one channel. */
export const createSilence = (seconds: number) => {
  const size = Math.ceil(seconds * SAMPLE_RATE) * SAMPLE_BYTES;
  const header = [
    [toWord('RIFF'), HEADER_BYTES - 8 + size, toWord('WAVE')],
    // Sixteen bytes of format: PCM and mono, the two rates, bytes and bits of a sample.
    [toWord('fmt '), 16, toPair(1, 1), SAMPLE_RATE, SAMPLE_RATE * SAMPLE_BYTES],
    [toPair(SAMPLE_BYTES, 8 * SAMPLE_BYTES)],
    [toWord('data'), size],
  ].flat();
  const file = new DataView(new ArrayBuffer(HEADER_BYTES + size));
  for (const [index, word] of header.entries()) {
    file.setUint32(4 * index, word, true);
  }
  return new Uint8Array(file.buffer);
};
