/*
 * Plays haptic feedback through `expo-haptics`, behind names of the app's own. The tables
 * translate a name to the library's constant, and the library's promise goes back to the caller as
 * it is, failures included.
 */
import {
  AndroidHaptics,
  ImpactFeedbackStyle,
  impactAsync,
  NotificationFeedbackType,
  notificationAsync,
  performAndroidHapticsAsync,
  selectionAsync,
} from 'expo-haptics';
import { isAndroid } from './platform-flags';

export type HapticImpact = 'light' | 'medium' | 'heavy' | 'soft' | 'rigid';
export type HapticNotification = 'success' | 'warning' | 'error';

/** Each ends when the phone has taken the feedback, and fails when it can't play it. */
export type HapticFeedback = {
  selection(): Promise<void>;
  impact(style: HapticImpact): Promise<void>;
  longPress(): Promise<void>;
  notification(kind: HapticNotification): Promise<void>;
};

/**
 * As a `Record` over the union, it doesn't compile when a style is added above without an entry
 * here.
 */
const IMPACTS: Record<HapticImpact, ImpactFeedbackStyle> = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
  soft: ImpactFeedbackStyle.Soft,
  rigid: ImpactFeedbackStyle.Rigid,
};

const NOTIFICATIONS: Record<HapticNotification, NotificationFeedbackType> = {
  success: NotificationFeedbackType.Success,
  warning: NotificationFeedbackType.Warning,
  error: NotificationFeedbackType.Error,
};

export const hapticFeedback: HapticFeedback = {
  selection: selectionAsync,
  impact: (style) => impactAsync(IMPACTS[style]),
  // Android has an effect made for long presses; elsewhere a medium impact takes its place.
  longPress: () =>
    isAndroid
      ? performAndroidHapticsAsync(AndroidHaptics.Long_Press)
      : impactAsync(ImpactFeedbackStyle.Medium),
  notification: (kind) => notificationAsync(NOTIFICATIONS[kind]),
};
