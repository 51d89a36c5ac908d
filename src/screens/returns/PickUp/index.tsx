import { useState } from 'react';
import type { PickupBody } from '@/api/records/orders';
import { useSend } from '@/hooks/core/send';
import { useAction, useGetState } from '@/hooks/core/store';
import { useOrderId } from '@/hooks/orders/useOrderSelector';
import { useFinishReturn } from '@/hooks/returns/useFinishReturn';
import { useShowAppReviewUtils } from '@/hooks/shell/appReview';
import { useTappedEvent } from '@/hooks/shell/tapTracking';
import { t } from '@/i18n/t';
import { ACTION_NAMES } from '@/platform/analytics/events';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { order } from '@/state/orders/order';
import { feedback } from '@/state/returns/feedback';
import { CALENDAR_FORMAT, initialValues, MAX_DAYS_OFFSET } from '@/state/returns/pickup';
import { requestPickUp } from '@/state/returns/requests';
import { modal } from '@/state/shell/modal';
import { useForm } from '@/ui/Form/useForm';
import { endOfTomorrow } from '@/utils/dates';
import { format } from '@/utils/dateTexts';
import { inOrder, required, type Validator } from '@/utils/validators';
import { PickUpView } from './PickUpView';

const getFirstDay = () => format(endOfTomorrow(), CALENDAR_FORMAT);

/** The chosen day comes, and goes, while the form is left open. */
const checkDay: Validator = day =>
  day && day < getFirstDay() ? t('form.inputInvalid', { inputName: 'day' }) : undefined;

const rules = { pickupDate: inOrder(required(), checkDay), pickupTime: required() };

/** Books a courier for the box that goes back. */
export default function PickUp() {
  const orderId = useOrderId();
  const getState = useGetState();
  const book = useSend(requestPickUp.creators.fetch);
  const openModal = useAction(modal.creators.open);
  const finishReturn = useFinishReturn();
  const trackTap = useTappedEvent();
  const { showRateOnPickup } = useShowAppReviewUtils();
  // By the time of the rating prompt the feedback has been cleared.
  const [keepingCount] = useState(() => feedback.selectors.selectKeepingCount(getState(), orderId));

  const trackBooking = () =>
    trackTap(ACTION_NAMES.ORDERS_PAGE_TAPPED, { context: TRACKING_CONTEXT.SCHEDULE_PICKUP });

  const form = useForm<PickupBody>({
    initialValues: {
      ...initialValues,
      pickupAddress: order.selectors.selectShippingAddress(getState(), orderId),
      pickupDate: getFirstDay(),
    },
    rules,
    onSubmit: async payload => {
      const booking = book({ data: { orderId, payload }, showErrorNotification: true });
      if (await finishReturn(booking, trackBooking)) {
        showRateOnPickup(keepingCount);
      }
    },
  });

  const pickDay = () =>
    openModal({
      routeName: 'DayPicker',
      params: {
        onDayPress: ({ dateString }) => form.setValues({ pickupDate: dateString }),
        showCloseButton: false,
        maxDaysOffset: MAX_DAYS_OFFSET,
        currentDate: form.getState().values.pickupDate ?? undefined,
      },
    });

  return <PickUpView form={form} onDayPress={pickDay} />;
}
