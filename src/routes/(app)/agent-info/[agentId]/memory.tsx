export { AgentMemoryScreen as default } from '#/features/memories/components/memory-editor';
