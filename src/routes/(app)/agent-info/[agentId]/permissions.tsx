export { AgentPermissionsScreen as default } from '#/features/agents/components/agent-permissions-screen';
