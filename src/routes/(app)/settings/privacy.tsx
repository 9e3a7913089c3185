export { PrivacySettingsScreen as default } from '#/features/settings/components/privacy-settings-screen';
