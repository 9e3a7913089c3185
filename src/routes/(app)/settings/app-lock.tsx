export { AppLockSettingsScreen as default } from '#/features/app-lock/components/app-lock-settings-screen';
