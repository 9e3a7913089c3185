export { AgentRuntimeScreen as default } from '#/features/agents/components/agent-runtime-screen';
