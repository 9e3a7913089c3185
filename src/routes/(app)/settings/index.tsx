export { SettingsHomeRedirect as default } from '#/features/shell/components/settings-home-redirect';
