import type { RouteParams } from '@/routes/params';
import { navigator, type RouteRequest } from '@/routes/service';

type CommentLink = NonNullable<RouteParams<'NotificationCenter'>>;

const PREVIEWS: readonly unknown[] = ['ProfilePostPreview', 'UserPostPreview'];

/** The comment that a link names, if the customer already looks at its post or at its thread. */
export const findCommentAtHand = ({ routeName, params }: RouteRequest) => {
  const { postId, userId, commentId } = (params ?? {}) as CommentLink;
  if (routeName !== 'NotificationCenter' || !postId || !userId || !commentId) {
    return undefined;
  }
  const route = navigator.isReady() ? navigator.getCurrentRoute() : undefined;
  const shown: CommentLink = route?.params ?? {};
  const isAtHand =
    route?.name === 'Comments' || (PREVIEWS.includes(route?.name) && shown.userId === userId);
  return isAtHand && shown.postId === postId ? { postId, commentId } : undefined;
};
