export { QueuedMessagesScreen as default } from '#/features/chat/components/queued-messages-screen';
