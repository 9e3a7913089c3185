export { AboutSettingsScreen as default } from '#/features/settings/components/about-settings-screen';
