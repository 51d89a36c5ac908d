import { useState } from 'react';
import { useSelectorFor } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { post } from '@/state/posts/post';
import { CommentsView } from './CommentsView';
import { getMentionQuery, useOnMentionPress } from './composer/hooks';
import { INITIAL_INPUT_STATE } from './composer/inputState';
import { CommentInputBar } from './input/CommentInputBar';
import { ReplyingToBar } from './input/ReplyingToBar';
import { MentionPicker } from './mentions/MentionPicker';
import { useOpenThread, usePostId } from './openThread';
import { CommentThreadList } from './thread/CommentThreadList';

/** A post's comments, over the screen that opened them, and the field to write one. */
export default function Comments() {
  const postId = usePostId();
  const commentsCount = useSelectorFor(post.selectors.selectCommentsCount, postId);
  const close = useCloseScreen();
  useOpenThread(postId);

  const [inputState, setInputState] = useState(INITIAL_INPUT_STATE);
  const composer = { inputState, setInputState };
  const mentionQuery = getMentionQuery(inputState);
  const onAddMention = useOnMentionPress(composer);
  return (
    <CommentsView
      commentsCount={commentsCount}
      onClosePress={close}
      footer={
        <>
          <ReplyingToBar />
          <CommentInputBar postId={postId} {...composer} />
        </>
      }
    >
      {mentionQuery === null ? (
        <CommentThreadList onAddMention={onAddMention} />
      ) : (
        <MentionPicker
          mentionQuery={mentionQuery}
          draft={inputState.text}
          onAddMention={onAddMention}
        />
      )}
    </CommentsView>
  );
}
