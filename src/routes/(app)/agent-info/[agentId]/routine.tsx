export { AgentRoutineScreen as default } from '#/features/routines/components/agent-routine';
