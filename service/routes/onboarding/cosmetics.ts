import type { CosmeticsPreference } from '@/api/records/social';
import { type Route, readBody, route } from '../../http/route';
import { changeProfile } from '../account/changeProfile';

export const cosmeticsRoutes: readonly Route[] = [
  route('PUT /api/customer/user-profile/cosmetics-preference/v1', call =>
    changeProfile(call, { cosmeticsPreference: readBody<CosmeticsPreference>(call) }),
  ),
];
