import { useDispatch } from 'react-redux';
import { useNavigation } from '@/hooks/core/navigation';
import { useGetState } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { useEvent } from '@/hooks/core/useEvent';
import { usePreviewPostId } from '@/hooks/posts/previewPost';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { showActionSheet } from '@/platform/actionSheet';
import { activeOrders } from '@/state/orders/activeOrders';
import { post } from '@/state/posts/post';
import { deletePost } from '@/state/posts/requests';
import { COLORS } from '@/theme/colors';
import { Icon } from '@/ui/Icon/Icon';
import { IconButton } from '@/ui/IconButton/IconButton';
import { getThumbImage } from '@/utils/pictures';

const SHEET_OPTIONS = [t('postPreview.deletePost'), t('postPreview.cancel')];
const DELETE_POST = 0;
const CANCEL = 1;

const Dots = () => <Icon name="dots" size={24} color={COLORS.white} />;

/** Offers to delete the shown post, which is the customer's own. */
export function DeletePostMenuButton() {
  const getState = useGetState();
  const dispatch = useDispatch();
  const { isFocused } = useNavigation();
  const close = useCloseScreen();
  const { show } = useNotification();
  const postId = usePreviewPostId();

  const deleteShown = useEvent(() => {
    if (!postId) {
      return;
    }
    const userId = post.selectors.selectUser(getState(), postId) ?? undefined;
    const target = { postId, userId };
    const image = post.selectors.selectImage(getState(), postId);
    const onSuccess = () => {
      dispatch(activeOrders.creators.fetch());
      if (isFocused()) {
        close();
      }
      show({ title: t('postPreview.postDeleted'), image: { uri: getThumbImage(image) } });
    };
    dispatch(deletePost.creators.fetch({ data: target, onSuccess }, target));
  });
  const open = () =>
    showActionSheet(
      { options: SHEET_OPTIONS, cancelButtonIndex: CANCEL, destructiveButtonIndex: DELETE_POST },
      index => {
        if (index === DELETE_POST) {
          deleteShown();
        }
      },
    );
  return <IconButton Icon={Dots} accessibilityLabel={SHEET_OPTIONS[DELETE_POST]} onPress={open} />;
}
