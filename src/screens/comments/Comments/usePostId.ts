import { useNavigationParam } from '@/hooks/core/navigation';

/** The post whose comments the sheet shows. */
export const usePostId = () => useNavigationParam('Comments', 'postId', '');
