import { Stack } from 'expo-router';
import { SystemAlertHost } from '../platform/system-alert-host';
import { useFontsReady } from '../ui/fonts';
import { ThemeProvider } from '../ui/theme';

export default function RootLayout() {
  const fontsReady = useFontsReady();
  return (
    <ThemeProvider>
      {fontsReady && <Stack screenOptions={{ headerShown: false }} />}
      <SystemAlertHost />
    </ThemeProvider>
  );
}
