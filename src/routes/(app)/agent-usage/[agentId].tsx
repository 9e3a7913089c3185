export { AgentUsageRedirect as default } from '#/features/shell/components/agent-usage-redirect';
