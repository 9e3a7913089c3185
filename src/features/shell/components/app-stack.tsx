import { type NativeStackNavigatorProps, Stack } from 'expo-router';
import { StackActions } from 'expo-router/react-navigation';
import type { ReactNode } from 'react';
import { PageBoundary } from '#/ui/blocks/page-boundary';
import { useReducedMotion } from '#/ui/motion-preferences';
import { ScreenEntrance } from '#/ui/screen-entrance';
import { ScreenSheet, SHEET_SCREEN } from '#/ui/screen-sheet';

type ScreenParts = Parameters<NonNullable<NativeStackNavigatorProps['screenLayout']>>[0];

type AppStackProps = {
  /** It is itself a screen of another stack, and its first screen comes in together with it. */
  nested?: boolean;
  children?: ReactNode;
};

/** Screens that draw their own headers, and come from the right where nothing else is said. */
export function AppStack({ nested = false, children }: AppStackProps) {
  const animation = useReducedMotion() ? 'fade' : 'slide_from_right';
  const layOut = ({ route, options, navigation, children: screen }: ScreenParts) => {
    if (options.presentation === SHEET_SCREEN.presentation) {
      // Names this stack: an editor within the sheet may first ask its user, and then repeats the step.
      const target = navigation.getState().key;
      const close = () => navigation.dispatch({ ...StackActions.pop(), source: route.key, target });
      return (
        <ScreenSheet onClose={close}>
          <PageBoundary>{screen}</PageBoundary>
        </ScreenSheet>
      );
    }
    const isFirst = navigation.getState().routes[0]?.key === route.key;
    return (
      <ScreenEntrance animation={nested && isFirst ? 'none' : options.animation}>
        <PageBoundary>{screen}</PageBoundary>
      </ScreenEntrance>
    );
  };
  return (
    <Stack screenOptions={{ headerShown: false, animation }} screenLayout={layOut}>
      {children}
    </Stack>
  );
}
