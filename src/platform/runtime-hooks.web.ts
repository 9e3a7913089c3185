/*
 * Tells the listener of uncaught errors and unhandled rejections, never as fatal; without a window
 * it does nothing.
 */
import type * as phone from './runtime-hooks';

/** A page goes on after any error. */
export const onUncaughtError: typeof phone.onUncaughtError = (listener) => {
  if (typeof window === 'undefined') return;
  // Some error events carry no error object, only a message.
  window.addEventListener('error', ({ error, message }) => listener(error ?? message, false));
  window.addEventListener('unhandledrejection', ({ reason }) => listener(reason, false));
};
