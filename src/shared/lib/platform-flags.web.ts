/**
 * False on the web; typed `boolean`, so that checks aren't taken for constant.
 */
export const isIOS: boolean = false;
export const isAndroid: boolean = false;
