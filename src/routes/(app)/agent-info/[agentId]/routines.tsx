export { AgentRoutinesScreen as default } from '#/features/routines/components/agent-routines';
