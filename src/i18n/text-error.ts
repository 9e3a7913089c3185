import type { MobileKey } from './mobile-translate';
import { currentText } from './text-bundle';

/** An error that tells users what it says, in their language. */
export const textError = (key: MobileKey): Error => new Error(currentText().t(key));
