export { BrowserProfilesScreen as default } from '#/features/browser/components/browser-profile-list';
