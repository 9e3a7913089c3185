import { type NativeStackNavigatorProps, router } from 'expo-router';
import { CommonActions, StackActions } from 'expo-router/react-navigation';
import type { SignedInScreens } from './external-navigation';

/** What a stack hands to its layout. */
export type StackParts = Parameters<NonNullable<NativeStackNavigatorProps['layout']>>[0];
type ScreenRoute = Omit<StackParts['state']['routes'][number], 'key'>;

/** Opens screens from outside, in the stack whose first screen is that of the tabs. */
export function signedInScreens(navigation: StackParts['navigation']): SignedInScreens {
  /**
   * Changes the stack in one step: an editor with unsaved changes may first ask its user, and goes on with
   * this very step if they agree.
   */
  function change(routes: (tabs: ScreenRoute) => ScreenRoute[]): void {
    const outer = navigation.getParent();
    if (outer && !outer.isFocused()) outer.dispatch(StackActions.popTo('(app)'));
    const state = navigation.getState();
    const tabs = state.routes.find(({ name }) => name === '(tabs)') ?? { name: '(tabs)' };
    const next = routes(tabs);
    navigation.dispatch({
      ...CommonActions.reset({ ...state, routes: next, index: next.length - 1 }),
      target: state.key,
    });
  }

  return {
    show: (name, params) => change((tabs) => [tabs, { name, params }]),
    showChats: () => change((tabs) => [{ ...tabs, params: { screen: 'connected' } }]),
    showShareScreen: () => router.navigate('/share'),
  };
}
