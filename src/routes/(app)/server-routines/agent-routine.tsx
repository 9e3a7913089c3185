export { AgentRoutineRedirect as default } from '#/features/routines/components/agent-routine';
