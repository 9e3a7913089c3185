export { ChannelActionsScreen as default } from '#/features/channels/components/channel-actions-screen';
