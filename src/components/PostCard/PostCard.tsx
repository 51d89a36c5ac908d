import { View } from 'react-native';
import { useLayout } from '@/hooks/layout';
import { PostVideoLayer } from './PostVideoLayer';

type Props = {
  postId: string;
  /** The page is shown on a preview screen. */
  inUserProfile?: boolean;
  /** The page is one of a review's series. */
  inReview?: boolean;
  /** The route from which the preview was opened. */
  sourceRouteName?: string;
};

/** The full-screen page of one look. */
export const PostCard = ({ postId, inReview = false }: Props) => {
  const { screenWidth, screenHeight } = useLayout();
  return (
    <View style={{ width: screenWidth, height: screenHeight, alignItems: 'center' }}>
      <PostVideoLayer postId={postId} inReview={inReview} />
    </View>
  );
};
