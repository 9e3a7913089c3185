import { router } from 'expo-router';
import {
  CommonActions,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from 'expo-router/react-navigation';
import type { SignedInScreens } from './external-navigation';

type ScreenRoute = Omit<NavigationState['routes'][number], 'key'>;

const GROUP = '(app)';
const TABS = '(tabs)';

/**
 * Opens screens in the stack of the signed-in group, whose own place in the app is given. Only the state of the
 * whole app tells of a stack in which nothing has been opened yet.
 */
export function signedInScreens(
  navigation: NavigationProp<ParamListBase>,
  appState: () => NavigationState | undefined,
): SignedInScreens {
  /** Closes what lies above the group, such as the screen of a link. */
  function comeToFront(): void {
    if (!navigation.isFocused()) navigation.dispatch(StackActions.popTo(GROUP));
  }

  /**
   * Changes the stack in one step: an editor with unsaved changes may first ask its user, and goes on with
   * this very step if they agree.
   */
  function change(routesAbove: (tabs: ScreenRoute) => ScreenRoute[]): void {
    comeToFront();
    const [root] = appState()?.routes ?? [];
    const stack = root?.state?.routes.find(({ name }) => name === GROUP)?.state;
    // The stack has yet to make something of an address.
    if (stack?.stale !== false) return;
    const tabs = stack.routes.find(({ name }) => name === TABS) ?? { name: TABS };
    const routes = routesAbove(tabs);
    navigation.dispatch({
      ...CommonActions.reset({ ...stack, routes, index: routes.length - 1 }),
      target: stack.key,
    });
  }

  return {
    show: (name, params) => change((tabs) => [tabs, { name, params }]),
    showChats: () => change((tabs) => [{ ...tabs, params: { screen: 'connected' } }]),
    showShareScreen() {
      comeToFront();
      router.navigate('/share');
    },
  };
}
