export { QueuedMessageEditScreen as default } from '#/features/queue/components/queued-message-edit-screen';
