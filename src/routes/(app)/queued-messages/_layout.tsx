export { QueuedMessagesLayout as default } from '#/features/shell/components/queued-messages-layout';

/** Lies beneath every screen of the folder that is opened directly. */
export const unstable_settings = { anchor: 'index' };
