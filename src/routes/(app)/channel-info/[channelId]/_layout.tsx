export { ServerFolderLayout as default } from '#/features/shell/components/server-folder-layout';

/** Lies beneath every screen of the folder that is opened directly. */
export const unstable_settings = { anchor: 'index' };
