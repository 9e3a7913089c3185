export { AgentBrowserProfileScreen as default } from '#/features/browser/components/browser-profile-choice';
