#import <UIKit/UIKit.h>

/** The Fabric view of @api.video/react-native-livestream, whose own header needs C++. */
@interface RNLiveStreamView : UIView
@property (nonatomic, strong, nullable) UIView *contentView;
@end

/**
 * The library lets go of the camera when its inner view leaves its superview. Fabric removes only
 * the outer view and keeps it for reuse, so the camera would stay on after the show.
 */
@implementation RNLiveStreamView (Release)

+ (BOOL)shouldBeRecycled
{
  return NO;
}

- (void)invalidate
{
  [self.contentView removeFromSuperview];
}

@end
