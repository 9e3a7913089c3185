export { AgentUsageScreen as default } from '#/features/usage/components/agent-usage';
