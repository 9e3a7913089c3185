export { AddAgentScreen as default } from '#/features/agents/components/add-agent-screen';
