export { ChannelFormScreen as default } from '#/features/channels/components/channel-form-screen';
