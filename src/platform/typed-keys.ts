import type { Ref } from 'react';
import type { View } from 'react-native';

/**
 * Tells each key of a keyboard that no field takes, such as a digit or "Backspace", while the view that gets the
 * reference can be used. A key for which the answer is true does nothing else.
 */
export type UseTypedKeys = (onKey: (key: string) => boolean) => Ref<View> | undefined;

/** A phone gives keys to fields alone. */
export const useTypedKeys: UseTypedKeys = () => undefined;
