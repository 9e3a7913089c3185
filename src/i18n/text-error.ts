import type { TextParams } from '#/source-texts/translate';
import type { MobileKey } from './mobile-translate';
import { currentText } from './text-bundle';

/** An error that tells users what it says, in their language. */
export const textError = (key: MobileKey, params?: TextParams): Error =>
  new Error(currentText().t(key, params));
