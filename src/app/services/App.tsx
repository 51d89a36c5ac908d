import { usePrepareAfterFirstLook } from '@/hooks/core/firstLook';
import { Services } from '../shellParts';
import { useLogoutEffects } from './notices';

/**
 * What runs for as long as the app does, and draws nothing. In a browser `Services` mounts after the
 * first look: the hooks here must not miss what happens before, such as a 401 to the first request.
 */
export function App() {
  useLogoutEffects();
  usePrepareAfterFirstLook();
  return <Services />;
}
