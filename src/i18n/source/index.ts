import { createTranslate } from '../translate';
import { source } from './en';

/**
 * The English text of an error or a status. Code below the screens speaks English throughout; the
 * screens turn it into the user's language.
 */
export const sourceText = createTranslate({ source, locale: 'en', sourceLocale: 'en' });
