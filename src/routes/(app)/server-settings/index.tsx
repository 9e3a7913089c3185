export { ServerSettingsScreen as default } from '#/features/servers/components/server-settings-screen';
