import { createContext, use } from 'react';

export const HOLD_MS = 350;

/** What a long press on the message around opens, if anything. */
export const MessageHoldContext = createContext<(() => void) | undefined>(undefined);

/**
 * For what fills much of a message and takes taps itself, such as a picture: else nobody could reply to one, since
 * a long press would not get through to the message.
 */
export const useMessageHold = () => ({
  onLongPress: use(MessageHoldContext),
  delayLongPress: HOLD_MS,
});
