export { SupportSettingsScreen as default } from '#/features/support/components/support-settings-screen';
