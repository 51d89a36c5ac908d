import { LiveSheet } from '@/components/live/LiveSheet/LiveSheet';
import { ShowItemsEditor } from '@/components/live/ShowItemsEditor/ShowItemsEditor';
import { useUnmountEffect } from '@/hooks/core/lifecycle';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useGetState } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { liveProducts } from '@/state/live/hostRequests';
import { streamWizard } from '@/state/live/streamWizard';

const { selectHoldsItemsOf, selectItems } = streamWizard.selectors;

/** Changes the items of a published show. They are saved when it closes, by whatever way. */
export default function EditStreamItems() {
  const liveId = useNavigationParam('EditStreamItems', 'liveId') ?? '';
  const disableWhenIsLast = useNavigationParam('EditStreamItems', 'disableWhenIsLast');
  const getState = useGetState();
  const save = useAction(liveProducts.creators.fetch);
  useUnmountEffect(() => {
    // Signing out closes it too, and has emptied the list by then.
    if (selectHoldsItemsOf(getState(), liveId)) {
      const products = [...selectItems(getState())];
      save({ data: { products, liveId }, showErrorNotification: true });
    }
  });
  return (
    <LiveSheet title={t('stream.addItemToTalk')}>
      <ShowItemsEditor liveId={liveId} disableWhenIsLast={disableWhenIsLast} />
    </LiveSheet>
  );
}
