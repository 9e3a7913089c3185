import { Appearance, useColorScheme as usePhoneColorScheme } from 'react-native';

export type ColorScheme = 'light' | 'dark';

/** Overrides the phone's scheme for the whole app, its system dialogs and keyboards included. */
export function setColorScheme(scheme: ColorScheme | 'unspecified'): void {
  Appearance.setColorScheme(scheme);
}

/** The override while there is one, else the phone's own scheme; null when the phone names none. */
export function useColorScheme(): ColorScheme | null {
  const scheme = usePhoneColorScheme();
  return scheme === 'light' || scheme === 'dark' ? scheme : null;
}
