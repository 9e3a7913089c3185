export { AgentFoldersScreen as default } from '#/features/agents/components/agent-folders-screen';
