import { type NativeStackNavigationOptions, useNavigation } from 'expo-router';
import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { isAndroid, isIOS } from '#/platform/platform-flags';
import { useLatestCallback } from '#/platform/use-latest-callback';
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
export function ScreenSheet({ children, onClose }: ScreenSheetProps) {
  const { grabber } = useSheetStyles();
  useCloseWithStack(onClose);
  return (
    // The sheet ends below the status bar, and needs no room for it.
    <SafeAreaProvider>
      {isAndroid && <View style={[grabber, { marginTop: SPACE.m }]} />}
      {children}
    </SafeAreaProvider>
  );
}

/** An iPhone lays a sheet over the whole app, also over what opens outside its stack: the screen of a link. */
function useCloseWithStack(close: () => void): void {
  const stack = useNavigation().getParent();
  const stackLeft = useLatestCallback(() => {
    // What another app shares only passes by there.
    if (isIOS && !stack?.isFocused()) close();
  });
  useEffect(() => stack?.addListener('blur', stackLeft), [stack]);
}
