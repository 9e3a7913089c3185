export { QueuedMessageActionsScreen as default } from '#/features/chat/components/queued-message-actions-screen';
