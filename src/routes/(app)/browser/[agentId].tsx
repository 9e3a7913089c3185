export { BrowserScreen as default } from '#/features/browser/components/browser-screen';
