import { systemAlert } from './system-alert';
import type { SystemSettings } from './system-settings';

/** A page can't open the settings of its browser. */
export const systemSettings: SystemSettings = {
  openApp: async () =>
    systemAlert.show(
      'Settings',
      'Change what this page may use beside its address, then reload it.',
    ),
};
