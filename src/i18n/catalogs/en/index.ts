import { mergeCatalogs } from '../../catalog';
import { source } from '../../source/en';
import * as namespaces from './namespaces';

/** Every text that a screen can show. A key that is not in here does not pass the type check. */
export const enMobile = mergeCatalogs(source, ...Object.values(namespaces));

export type MobileKey = keyof typeof enMobile;
