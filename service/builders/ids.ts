let last = 0;

/** An id that no other record of this run has. */
export const newId = (kind: string) => {
  last += 1;
  return `${kind}${last}`;
};

/** The eight characters that stand for a record in its share link. */
export const hashOf = (id: string) => {
  let hash = 0;
  for (const letter of id) {
    hash = (hash * 31 + letter.charCodeAt(0)) % 36 ** 8;
  }
  return hash.toString(36).padStart(8, '0');
};

/** Builders take a record's id under either of its names. */
export const idFor = (kind: string, { _id, id }: { _id?: string; id?: string }) =>
  _id ?? id ?? newId(kind);
