export { ServerTimezoneScreen as default } from '#/features/servers/components/timezone-screen';
