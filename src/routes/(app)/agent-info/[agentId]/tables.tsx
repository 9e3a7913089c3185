export { AgentTablesScreen as default } from '#/features/skills/components/agent-shared-tables';
