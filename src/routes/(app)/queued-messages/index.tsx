export { QueuedMessagesScreen as default } from '#/features/queue/components/queued-messages-screen';
