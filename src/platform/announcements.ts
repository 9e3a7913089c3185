import { AccessibilityInfo, Platform } from 'react-native';
import { appAccess } from './app-access';

export type AnnouncementOptions = {
  /** It belongs to the app's lock, and is said while that keeps the user out. */
  isOfLock?: boolean;
};

export type Announcements = {
  /** Has the screen reader say a text; nothing happens while none is on, and behind the app's lock. */
  say(text: string, options?: AnnouncementOptions): void;
  /** The same for a text that has changed in a live region, which not every phone reads by itself. */
  sayLive(text: string, options?: AnnouncementOptions): void;
};

export const announcements: Announcements = {
  say(text, options) {
    // What agents do and ask is not for whoever holds a locked phone.
    if (!options?.isOfLock && appAccess.current() !== 'open') return;
    AccessibilityInfo.announceForAccessibility(text);
  },
  sayLive(text, options) {
    if (Platform.OS === 'ios') announcements.say(text, options);
  },
};
