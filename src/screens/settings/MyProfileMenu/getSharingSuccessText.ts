/** The key of the notice that follows a share, by the activity that iOS reports. */
export const getSharingSuccessText = (activityType?: string) => {
  switch (activityType) {
    case 'com.apple.UIKit.activity.CopyToPasteboard':
      return 'shareModal.linkCopied';
    case 'com.apple.CloudDocsUI.AddToiCloudDrive':
    case 'com.apple.DocumentManagerUICore.SaveToFiles':
      return 'shareModal.linkSaved';
    default:
      return 'shareModal.linkShared';
  }
};
