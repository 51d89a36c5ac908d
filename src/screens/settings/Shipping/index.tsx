import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNavigation, useOnFocus } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { useShippingAddressLoaded } from '@/hooks/onboarding/addressTracking';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { ShippingLayout } from './ShippingLayout';

/** The customer's addresses. */
export default function Shipping() {
  const { navigate } = useNavigation();
  useMountEffect(useShippingAddressLoaded(TRACKING_CONTEXT.SHIPPING));
  const fetchUser = useAction(auth.creators.fetch);
  useOnFocus(() => fetchUser());

  return (
    <ShippingLayout
      addresses={useAppSelector(auth.selectors.selectAddresses)}
      onAdd={() => navigate('AddAddress', { title: t('shipping.newAddress') })}
      onAddFirst={() => navigate('AddAddress')}
      onEdit={shippingAddressIndex =>
        navigate('AddAddress', { title: t('shipping.editAddress'), shippingAddressIndex })
      }
    />
  );
}
