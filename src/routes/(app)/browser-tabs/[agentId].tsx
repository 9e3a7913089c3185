export { BrowserTabsScreen as default } from '#/features/browser/components/browser-tabs-screen';
