export { ChannelRoutineRedirect as default } from '#/features/routines/components/channel-routine-editor';
