export { ChannelRoutinesScreen as default } from '#/features/routines/components/channel-routines';
