export { AgentProfileScreen as default } from '#/features/agents/components/agent-profile-screen';
