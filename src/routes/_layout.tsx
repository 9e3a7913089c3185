export { RootLayout as default } from '#/features/shell/components/root-layout';

/** Lies beneath every screen that is opened directly. */
export const unstable_settings = { anchor: 'index' };
