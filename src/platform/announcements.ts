import { AccessibilityInfo } from 'react-native';

export type Announcements = {
  /** Has the screen reader say a text; nothing happens while none is on. */
  say(text: string): void;
};

export const announcements: Announcements = {
  say: (text) => AccessibilityInfo.announceForAccessibility(text),
};
