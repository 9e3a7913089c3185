export { AgentBackupModelPickerScreen as default } from '#/features/agents/components/agent-backup-model-picker-screen';
