import type { ComponentType } from 'react';
import {
  BoxStepIcon,
  ClockStepIcon,
  FailedStepIcon,
  HighlightStepIcon,
  OutfitStepIcon,
  ShippedStepIcon,
  type StepIcon,
} from './icons';
import type { StepProps } from './OrderTimelineStep';
import { PickupScheduledStep } from './PickupScheduledStep';
import type { StepKey } from './steps';
import * as after from './stepsAfterDelivery';
import * as before from './stepsUntilDelivery';

/** Each step, and the icon that it has while it is the current one. */
export const STEPS_COMPONENTS: Readonly<
  Record<StepKey, { Component: ComponentType<StepProps>; Icon: StepIcon }>
> = {
  ORDER_RECEIVED: { Component: before.OrderReceivedStep, Icon: BoxStepIcon },
  ADD_OUTFITS_STEP: { Component: before.AddOutfitsStep, Icon: OutfitStepIcon },
  FEE_PAYMENT_FAILED: { Component: before.FeeFailedStep, Icon: FailedStepIcon },
  PREPARING_MIVOBOX: { Component: before.PreparingMivoBoxStep, Icon: ClockStepIcon },
  READY_TO_SHIP_STEP: { Component: before.ReadyToShipStep, Icon: HighlightStepIcon },
  MIVOBOX_SHIPPED: { Component: before.MivoBoxShippedStep, Icon: ShippedStepIcon },
  MIVOBOX_DELIVERED: { Component: before.MivoBoxDeliveredStep, Icon: BoxStepIcon },
  DROP_OFF_STEP: { Component: after.DropOffStep, Icon: ClockStepIcon },
  PICKUP_SCHEDULED: { Component: PickupScheduledStep, Icon: ClockStepIcon },
  UNABLE_PICKUP: { Component: after.UnablePickupStep, Icon: ClockStepIcon },
  IN_TRANSIT_STEP: { Component: after.InTransitStep, Icon: ClockStepIcon },
  WE_RECEIVED_MIVOBOX: { Component: after.WeReceivedMivoBoxStep, Icon: HighlightStepIcon },
  PAYMENT_PENDING: { Component: after.PaymentPendingStep, Icon: BoxStepIcon },
  CHARGE_PAYMENT_FAILED: { Component: after.ChargePaymentFailedStep, Icon: FailedStepIcon },
  LOST_STEP: { Component: after.LostStep, Icon: HighlightStepIcon },
  REVISION_FAILED_STEP: { Component: after.RevisionFailedStep, Icon: FailedStepIcon },
};
