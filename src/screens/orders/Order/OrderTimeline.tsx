import { View } from 'react-native';
import { DoneStepIcon, UpcomingStepIcon } from '@/components/orders/Timeline/icons';
import { STEPS_COMPONENTS } from '@/components/orders/Timeline/stepComponents';
import {
  getActiveStepForOrderStatus,
  getStepsForOrderStatus,
} from '@/components/orders/Timeline/steps';
import { useSelectorFor } from '@/hooks/core/store';
import { order } from '@/state/orders/order';

export function OrderTimeline({ orderId }: { orderId: string }) {
  const status = useSelectorFor(order.selectors.selectState, orderId);
  const notEnoughItems = useSelectorFor(order.selectors.selectNotEnoughItems, orderId);
  const steps = getStepsForOrderStatus(status);
  const active = getActiveStepForOrderStatus(status, notEnoughItems);
  const current = active ? steps.indexOf(active) : -1;
  return (
    <View role="list">
      {steps.map((key, position) => {
        const { Component, Icon } = STEPS_COMPONENTS[key];
        const isActive = position === current;
        const Marker = position < current ? DoneStepIcon : UpcomingStepIcon;
        return (
          <Component
            key={key}
            orderId={orderId}
            isActive={isActive}
            Icon={isActive ? Icon : Marker}
          />
        );
      })}
    </View>
  );
}
