/*
 * Ignores what it is given, so a list gets none of these props.
 */
import type * as phone from './list-touches';

export const listTouches: typeof phone.listTouches = () => ({});
