export { BrowserProfileAgentsScreen as default } from '#/features/browser/components/browser-profile-agents';
