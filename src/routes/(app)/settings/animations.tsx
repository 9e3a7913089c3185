export { AnimationsSettingsScreen as default } from '#/features/settings/components/animations-settings-screen';
