import { router } from 'expo-router';
import {
  CommonActions,
  type NavigationProp,
  type NavigationState,
  type ParamListBase,
  StackActions,
} from 'expo-router/react-navigation';

/** Where requests from outside lead. */
export type SignedInScreens = {
  /** Above the tabs, in place of whatever lies there. */
  show(name: string, params?: Record<string, string>): void;
  /** The same above the chats, for the first screen of a folder. */
  showFolder(name: string, params: Record<string, string | undefined>): void;
  showChats(): void;
  /** Above whatever the user has open. */
  showShareScreen(): void;
};

type ScreenRoute = Omit<NavigationState['routes'][number], 'key'>;

const GROUP = '(app)';
const TABS = '(tabs)';

/** Made anew each time: the tabs follow the same object only once. */
const onChats = (tabs: ScreenRoute): ScreenRoute => ({ ...tabs, params: { screen: 'connected' } });

/**
 * Opens screens in the stack of the signed-in group, from a screen beside the group or from the group itself. Only
 * the state of the whole app tells of a stack in which nothing has been opened yet.
 */
export function signedInScreens(
  navigation: NavigationProp<ParamListBase>,
  appState: () => NavigationState | undefined,
): SignedInScreens {
  const rootStack = () => appState()?.routes[0]?.state;

  /** Closes what lies above the group, such as the screen of a link. */
  function comeToFront(): void {
    if (rootStack()?.routes.at(-1)?.name !== GROUP) navigation.dispatch(StackActions.popTo(GROUP));
  }

  /**
   * Changes the stack in one step: an editor with unsaved changes may first ask its user, and goes on with
   * this very step if they agree.
   */
  function change(routesAbove: (tabs: ScreenRoute) => ScreenRoute[]): void {
    comeToFront();
    const stack = rootStack()?.routes.find(({ name }) => name === GROUP)?.state;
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
    showFolder: (name, params) =>
      change((tabs) => [onChats(tabs), { name, params: { screen: 'index', params } }]),
    showChats: () => change((tabs) => [onChats(tabs)]),
    showShareScreen() {
      comeToFront();
      router.navigate('/share');
    },
  };
}
