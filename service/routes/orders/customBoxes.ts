import type { CustomBoxRecord } from '@/api/records/order';
import { Refusal } from '../../http/refusal';
import { type Route, route } from '../../http/route';

const noBox = (): { data: CustomBoxRecord } => {
  throw new Refusal(404, 'CB404', 'This box is gone.');
};

export const customBoxRoutes: readonly Route[] = [
  route('GET /api/v1/custom-box/active/:id', noBox),
  route('GET /api/v1/custom-box/active/share-name/:name', noBox),
];
