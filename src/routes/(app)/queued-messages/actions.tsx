export { QueuedMessageActionsScreen as default } from '#/features/queue/components/queued-message-actions-screen';
