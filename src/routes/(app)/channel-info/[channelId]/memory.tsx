export { ChannelMemoryScreen as default } from '#/features/memories/components/channel-memory-editor';
