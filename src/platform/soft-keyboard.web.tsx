import type * as phone from './soft-keyboard';

/** A browser makes room for the keyboard by itself. */
export const SoftKeyboardProvider: typeof phone.SoftKeyboardProvider = ({ children }) => children;
