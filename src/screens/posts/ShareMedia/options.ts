import { t } from '@/i18n/t';
import type { IconName } from '@/theme/glyphs';
import { ACCESSIBILITY } from '@/theme/ids';

/** The names are what analytics calls them. */
export const OPTION_REPORT = 'report';
export const OPTION_SAVE = 'save';
export const OPTION_COPY = 'copy';
export const OPTION_SHARE = 'share';

export type ShareOption =
  typeof OPTION_REPORT | typeof OPTION_SAVE | typeof OPTION_COPY | typeof OPTION_SHARE;

type Look = { title: string; iconName: IconName; testID: string };

export const LOOKS: Readonly<Record<ShareOption, Look>> = {
  [OPTION_REPORT]: {
    title: t('shareModal.report'),
    iconName: 'shareReport',
    testID: ACCESSIBILITY.ShareModalReportButton,
  },
  [OPTION_SAVE]: {
    title: t('shareModal.save'),
    iconName: 'shareSave',
    testID: ACCESSIBILITY.ShareModalSaveButton,
  },
  [OPTION_COPY]: {
    title: t('shareModal.copy'),
    iconName: 'shareCopy',
    testID: ACCESSIBILITY.ShareModalCopyButton,
  },
  [OPTION_SHARE]: {
    title: t('shareModal.share'),
    iconName: 'shareShare',
    testID: ACCESSIBILITY.ShareModalShareButton,
  },
};
