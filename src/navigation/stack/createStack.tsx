/*
 * Builds a stack navigator whose router understands one extra action, which slips a route in under
 * the front one. That action is answered here; all others pass to React Navigation's own router.
 * The resulting state and descriptors go to StackView for drawing.
 */
import {
  createNavigatorFactory,
  type NavigationAction,
  type ParamListBase,
  type StackActionHelpers,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  useNavigationBuilder,
} from '@react-navigation/native';
import type {
  NativeStackNavigationEventMap,
  NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { useGuardedRouter } from '@/navigation/guard';
import { CUSTOM_ACTIONS } from '@/routes/names';
import { StackView } from './StackView';
import type { NavigatorPair } from './types';

type State = StackNavigationState<ParamListBase>;

/**
 * With routes A and B and index 1, inserting X gives A, X, B and index 2. The index must grow
 * along with the list, or focus would move from B to X.
 */
const insertBelow = (state: State, name: string, params?: object): State | null => {
  if (!state.routeNames.includes(name)) {
    // In React Navigation a null state means the action was not handled here, so another navigator
    // may still take it.
    return null;
  }
  const inserted = { key: `inserted-${Date.now()}`, name, params };
  // toSpliced returns a new array; navigation state must not be changed in place.
  const routes = state.routes.toSpliced(state.index, 0, inserted);
  return { ...state, routes, index: state.index + 1 };
};

/** React Navigation's stack router, extended to insert a route beneath the one in front. */
const createRouter = (options: StackRouterOptions) => {
  const router = StackRouter(options);
  const getStateForAction: typeof router.getStateForAction = (state, action, config) => {
    const { type, payload }: NavigationAction = action;
    if (type === CUSTOM_ACTIONS.INSERT_ONE_BELOW) {
      const { name, params } = payload as { name: string; params?: object };
      return insertBelow(state, name, params);
    }
    return router.getStateForAction(state, action, config);
  };
  // The spread keeps the router's other methods, so just the handling of actions differs.
  return { ...router, getStateForAction };
};

type Props = { screenOptions?: NativeStackNavigationOptions; children: ReactNode };

function Stack({ screenOptions, children }: Props) {
  const { state, descriptors, navigation, describe, render } = useNavigationBuilder<
    State,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    NativeStackNavigationOptions,
    NativeStackNavigationEventMap
  >(useGuardedRouter(createRouter), { children, screenOptions });
  return render(
    <StackView
      state={state}
      descriptors={descriptors}
      navigation={navigation}
      describe={describe}
    />,
  );
}

export const createStack = (): NavigatorPair<NativeStackNavigationOptions> =>
  createNavigatorFactory(Stack)();
