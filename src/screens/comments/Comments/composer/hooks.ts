import type { CommentId, CommentTag } from '@/api/records/comments';
import type { PostId } from '@/api/records/posts';
import { useVisit } from '@/hooks/core/send';
import { useAction, useActions, useGetState } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { showAlert } from '@/platform/alert';
import { comment } from '@/state/comments/comment';
import { comments } from '@/state/comments/comments';
import { STATUS_AWAITING_ACCEPT } from '@/state/comments/constants';
import { createComment, findWritten } from '@/state/comments/createComment';
import { postComments } from '@/state/comments/postComments';
import { post } from '@/state/posts/post';
import { isRecord } from '@/utils/equality';
import { toText } from '@/utils/fields';
import { uniqueBy } from '@/utils/lists';
import {
  type CommentInputState,
  convertNodesToText,
  INITIAL_INPUT_STATE,
  insertMention,
  mapMentionsToPayload,
  type PickedMention,
} from './inputState';

export type Composer = {
  inputState: CommentInputState;
  setInputState: (state: CommentInputState) => void;
};

export type OnAddMention = (picked: PickedMention) => void;

/** "@" and three characters. */
const SHORTEST_QUERY = 4;

/** The "@" word that is being typed, once it is long enough to search for. */
export const getMentionQuery = ({ activeMention }: CommentInputState) =>
  activeMention && activeMention.value.length >= SHORTEST_QUERY ? activeMention.value : null;

export const useOnMentionPress = ({ inputState, setInputState }: Composer): OnAddMention =>
  useEvent((picked: PickedMention) => {
    const next = insertMention(picked, inputState);
    if (next) {
      setInputState(next);
    } else {
      showAlert(t('comments.textTooLong'));
    }
  });

const useSendCurrentComment = (postId: PostId) => {
  const getState = useGetState();
  const { show } = useNotification();
  const [create, reset, fetchComments] = useActions([
    createComment.creators.fetch,
    comment.creators.reset,
    postComments.creators.fetch,
  ]);

  return (
    { transformedText, mentions }: { transformedText: string; mentions: CommentTag[] },
    replyTo: CommentId | null,
    onLost: () => void,
  ) => {
    const before = getState();
    /** For a lost answer, when the thread has been looked at again. */
    const getHasArrived = () => {
      const held = Object.values(comments.selectors.selectData(getState()) ?? {});
      const ofPost = held.filter(written => written.postId === postId);
      return !!findWritten(ofPost, transformedText, before);
    };
    create({
      data: {
        postId,
        commentBody: transformedText,
        replyTo,
        tags: uniqueBy(mentions, ({ id }) => id),
        mentionedComment: post.selectors.selectMentionedComment(before, postId),
      },
      onSuccess: ({ moderationStatus }) => {
        if (moderationStatus === STATUS_AWAITING_ACCEPT) {
          show({ title: t('comments.badWordsError') });
        }
      },
      onOutcome: outcome => {
        const failure = outcome.kind === 'failed' && outcome.failure;
        const title = isRecord(failure) && toText(failure.message);
        if (title) {
          show({ title });
        }
        // Without an answer the failure is a bare string. The app has its own notice for that.
        const mayHaveArrived = typeof failure === 'string';
        // The thread did not load, and would now seem to hold no other comments.
        const lacksOthers =
          outcome.kind === 'done' &&
          postComments.selectors.selectLacksFirstPage(getState(), postId);
        if (mayHaveArrived || lacksOthers) {
          fetchComments({
            data: { postId },
            onOutcome: ({ kind }) => {
              if (mayHaveArrived && kind !== 'dropped' && !getHasArrived()) {
                onLost();
              }
            },
          });
        } else if (outcome.kind === 'failed') {
          onLost();
        }
      },
    });
    reset();
  };
};

/**
 * Sends what is composed and empties the composer, without waiting for the server. What did not arrive
 * comes back into the field, unless the customer has begun another comment.
 */
export const useOnSendComment = ({
  inputState,
  setInputState,
  postId,
}: Composer & { postId: PostId }) => {
  const send = useSendCurrentComment(postId);
  const getState = useGetState();
  const setReplyTo = useAction(comment.creators.setActiveReplyToId);
  const beginVisit = useVisit();
  const putBack = useEvent((sent: CommentInputState, replyTo: CommentId | null) => {
    if (inputState.text === '') {
      setInputState(sent);
      setReplyTo(replyTo);
    }
  });
  return () => {
    const replyTo = comment.selectors.selectActiveReplyToId(getState());
    const getIsHere = beginVisit();
    send(
      {
        transformedText: convertNodesToText(inputState.textInputNodes),
        mentions: mapMentionsToPayload(inputState.mentions),
      },
      replyTo,
      () => getIsHere() && putBack(inputState, replyTo),
    );
    setInputState(INITIAL_INPUT_STATE);
  };
};
