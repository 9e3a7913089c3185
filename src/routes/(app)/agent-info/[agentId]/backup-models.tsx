export { AgentBackupModelsScreen as default } from '#/features/agents/components/agent-backup-models-screen';
