export { NestedLayout as default } from '#/features/shell/components/nested-layout';

/** Lies beneath every screen of the folder that is opened directly. */
export const unstable_settings = { anchor: 'index' };
