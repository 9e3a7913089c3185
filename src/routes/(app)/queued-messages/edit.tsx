export { QueuedMessageEditScreen as default } from '#/features/chat/components/queued-message-edit-screen';
