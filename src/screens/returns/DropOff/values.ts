import type { DropOffLocationRecord, DropOffSort } from '@/api/records/orders';
import { t } from '@/i18n/t';
import type { FormOption } from '@/ui/Field/option';

export type DropOffValues = {
  zipCode: string;
  sort: DropOffSort;
  location: DropOffLocationRecord | undefined;
};

export const defaultSortOption: DropOffSort = 'ClosestLocation';

export const sortOptions: readonly FormOption<DropOffSort>[] = [
  { value: 'ClosestLocation', label: t('dropOff.closestLocation') },
  { value: 'LatestGroundDropOffTime', label: t('dropOff.latestGroundDropOffTime') },
  { value: 'LatestAirDropOffTime', label: t('dropOff.latestAirDropOffTime') },
  { value: 'LatestCloseTime', label: t('dropOff.latestCloseTime') },
  { value: 'EarliestOpenTime', label: t('dropOff.earliestOpenTime') },
];
