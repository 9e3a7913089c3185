export { AgentFilesScreen as default } from '#/features/message-content/components/agent-files';
