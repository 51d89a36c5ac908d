import { t } from '@/i18n/t';

// The lists that a profile can show: the values of its parameter `category`.
export const POSTS = 'posts';
export const MY_CLOSET = 'myCloset';
export const BRANDS = 'brands';

export type ProfileCategory = { value: string; label: string };

const posts = { value: POSTS, label: t('profile.posts') };
const closet = { value: MY_CLOSET, label: t('profile.closet') };
const brands = { value: BRANDS, label: t('profile.brands') };

export const USER_PROFILE_CATEGORIES: readonly ProfileCategory[] = [posts, closet, brands];
export const MY_PROFILE_CATEGORIES: readonly ProfileCategory[] = [posts, brands];
