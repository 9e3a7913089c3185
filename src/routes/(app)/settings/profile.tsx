export { ProfileSettingsScreen as default } from '#/features/settings/components/profile-settings-screen';
