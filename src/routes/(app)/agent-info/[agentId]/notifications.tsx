export { AgentNotificationsScreen as default } from '#/features/agents/components/agent-notifications-screen';
