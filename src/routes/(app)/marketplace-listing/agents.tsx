export { MarketplaceSkillAgentsScreen as default } from '#/features/marketplace/components/skill-agents-screen';
