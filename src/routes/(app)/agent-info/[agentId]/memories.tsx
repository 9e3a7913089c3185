export { AgentMemoriesScreen as default } from '#/features/memories/components/agent-memories-screen';
