import { Stack } from 'expo-router';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { StartSplash } from '#/features/shell/components/start-splash';
import { useFontsReady } from '#/ui/fonts';
import { ThemeProvider } from '#/ui/theme';

/** An app that only starts: what the router, the gestures, the fonts and the splash cost by themselves. */
export default function EmptyLayout() {
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <ThemeProvider>
        {useFontsReady() && (
          <>
            <Stack screenOptions={{ headerShown: false }} />
            <StartSplash progress={1} />
          </>
        )}
      </ThemeProvider>
    </GestureHandlerRootView>
  );
}
