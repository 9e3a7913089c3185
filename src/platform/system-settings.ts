import { Linking } from 'react-native';

export type SystemSettings = {
  /** Opens the page of this app, with its permissions. */
  openApp(): Promise<void>;
};

export const systemSettings: SystemSettings = { openApp: () => Linking.openSettings() };
