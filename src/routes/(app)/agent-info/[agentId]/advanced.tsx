export { AgentAdvancedScreen as default } from '#/features/agents/components/agent-advanced-screen';
