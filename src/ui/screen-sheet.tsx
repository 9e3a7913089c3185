import type { NativeStackNavigationOptions } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { isAndroid } from '#/shared/lib/platform-flags';
import { SHEET_HEIGHTS, useSheetStyles } from './blocks/sheet-styles';
import { SPACE } from './tokens';

/** A screen that opens as a sheet above the one before it. */
export const SHEET_SCREEN: NativeStackNavigationOptions = {
  presentation: 'formSheet',
  sheetAllowedDetents: SHEET_HEIGHTS,
  sheetGrabberVisible: true,
  sheetExpandsWhenScrolledToEdge: false,
};

export type ScreenSheetProps = { children: ReactNode; onClose: () => void };

/** What such a screen lies in. The phone itself draws the sheet, and takes it away. */
export function ScreenSheet({ children }: ScreenSheetProps) {
  const { grabber } = useSheetStyles();
  return (
    // The sheet ends below the status bar, and needs no room for it.
    <SafeAreaProvider>
      {isAndroid && <View style={[grabber, { marginTop: SPACE.m }]} />}
      {children}
    </SafeAreaProvider>
  );
}
