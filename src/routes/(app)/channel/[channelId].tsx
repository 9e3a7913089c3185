export { ChannelChatScreen as default } from '#/features/channels/components/channel-chat';
