/*
 * Opens OpenStreetMap in a new tab with a marker at the place; the title is not used.
 */
import type { ShowLocation } from './types';

export const showLocation: ShowLocation = ({ latitude, longitude }) => {
  const marker = `mlat=${Number(latitude)}&mlon=${Number(longitude)}`;
  window.open(`https://www.openstreetmap.org/?${marker}&zoom=17`, '_blank', 'noopener');
};
