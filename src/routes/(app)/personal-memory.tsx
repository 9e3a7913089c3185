export { PersonalMemoryScreen as default } from '#/features/memories/components/personal-memory';
