export { BrowserHelpScreen as default } from '#/features/browser/components/browser-help-screen';
