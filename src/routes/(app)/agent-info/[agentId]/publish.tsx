export { AgentPublishScreen as default } from '#/features/agents/components/agent-publish-screen';
