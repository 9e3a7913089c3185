export { AppearanceSettingsScreen as default } from '#/features/settings/components/appearance-settings-screen';
