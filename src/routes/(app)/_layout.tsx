export { AuthenticatedLayout as default } from '#/features/shell/components/authenticated-layout';

/** Lies beneath every screen that is opened directly. */
export const unstable_settings = { anchor: '(tabs)' };
