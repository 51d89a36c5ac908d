const PNG_START = 0x89504e47;
const JPEG_START = 0xffd8;
/** The markers of a JPEG's frame header: baseline, extended and progressive. */
const FRAME_MARKERS = [0xffc0, 0xffc1, 0xffc2];

/** The size in pixels of a PNG or a JPEG, which is what the app's pickers give. */
export const measurePhoto = (bytes: Buffer) => {
  if (bytes.length < 24) {
    return undefined;
  }
  if (bytes.readUInt32BE(0) === PNG_START) {
    return { width: bytes.readUInt32BE(16), height: bytes.readUInt32BE(20) };
  }
  if (bytes.readUInt16BE(0) === JPEG_START) {
    for (let at = 2; at + 9 <= bytes.length; at += 2 + bytes.readUInt16BE(at + 2)) {
      if (FRAME_MARKERS.includes(bytes.readUInt16BE(at))) {
        return { width: bytes.readUInt16BE(at + 7), height: bytes.readUInt16BE(at + 5) };
      }
    }
  }
  return undefined;
};
