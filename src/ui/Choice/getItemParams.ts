type Place = { index: number; length: number; numColumns?: number };

/** On which sides a tile of a grid has neighbours to keep away from. */
export const getItemParams = ({ index, length, numColumns = 1 }: Place) => ({
  notLastInRow: numColumns > 1 && index % numColumns !== numColumns - 1,
  notFirstInRow: numColumns > 1 && index % numColumns !== 0,
  notLastRow: Math.ceil(length / numColumns) !== Math.ceil((index + 1) / numColumns),
});

export type ItemParams = ReturnType<typeof getItemParams>;
