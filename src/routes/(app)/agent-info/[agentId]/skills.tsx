export { AgentSkillsScreen as default } from '#/features/skills/components/agent-skills-and-memory';
