import { useNotification } from '@/hooks/shell/notices';
import { trackReported } from '@/hooks/shell/tracking';
import { t, tFromData } from '@/i18n/t';
import type { RouteParams } from '@/routes/params';
import { ReportModalView } from './ReportModalView';

type Props = { params?: RouteParams<'Report'>; onClosePress?: () => void };

/** What a report is about; the parameters hold those that apply. */
const FIELDS = ['type', 'userId', 'postId', 'commentId', 'liveId', 'replyTo'] as const;

const REASONS = { SPAM: 'spam', INAPPROPRIATE: 'inappropriate' } as const;

/** Reports something as spam or as improper. Whoever opened it decides whether the server is told. */
export default function ReportModal({ params = {}, onClosePress }: Props) {
  const { show } = useNotification();
  const report = (reason: (typeof REASONS)[keyof typeof REASONS]) => () => {
    onClosePress?.();
    const given = FIELDS.filter(field => params[field]).map(field => [field, params[field]]);
    trackReported({ ...Object.fromEntries(given), option: reason });
    show({ title: t('report.success') });
    params.onSelect?.(reason);
  };
  return (
    <ReportModalView
      title={tFromData('report', params.type ?? '', { defaultValue: '' })}
      onPressSpam={report(REASONS.SPAM)}
      onPressInappropriate={report(REASONS.INAPPROPRIATE)}
    />
  );
}
