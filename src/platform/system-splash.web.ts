import type { SystemSplash } from './system-splash';

/** A page starts blank. */
export const systemSplash: SystemSplash = { hold() {}, hide() {} };
