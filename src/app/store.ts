import { bindApiTransformers } from '@/state/account/bindApiTransformers';
import { createAppStore } from '@/state/store';

export const store = createAppStore();

bindApiTransformers(store);
