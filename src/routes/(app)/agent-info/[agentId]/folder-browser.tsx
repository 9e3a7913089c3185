export { AgentFolderBrowserScreen as default } from '#/features/agents/components/agent-folder-browser-screen';
