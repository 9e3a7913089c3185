import { AccessibilityInfo, Platform } from 'react-native';

export type Announcements = {
  /** Has the screen reader say a text; nothing happens while none is on. */
  say(text: string): void;
  /** The same for a text that has changed in a live region, which not every phone reads by itself. */
  sayLive(text: string): void;
};

export const announcements: Announcements = {
  say: (text) => AccessibilityInfo.announceForAccessibility(text),
  sayLive(text) {
    if (Platform.OS === 'ios') announcements.say(text);
  },
};
