export { ServerUpdatesScreen as default } from '#/features/servers/components/updates-screen';
