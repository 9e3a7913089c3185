export { BrowserProfileScreen as default } from '#/features/browser/components/browser-profile-editor';
