export { LanguageSettingsScreen as default } from '#/features/settings/components/language-settings-screen';
