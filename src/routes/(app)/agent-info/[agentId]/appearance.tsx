export { AgentAppearanceScreen as default } from '#/features/agents/components/agent-appearance-screen';
