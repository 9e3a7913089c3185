export { HapticsSettingsScreen as default } from '#/features/settings/components/haptics-settings-screen';
