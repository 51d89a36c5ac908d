// For fields of the server's records that a view would draw or count with: whatever else stands in
// their place counts as missing.

export const toText = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;

export const toNumber = (value: unknown) =>
  typeof value === 'number' && Number.isFinite(value) ? value : undefined;
