export { ChannelMemoriesScreen as default } from '#/features/memories/components/channel-memories';
