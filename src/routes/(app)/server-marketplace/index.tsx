export { MarketplaceScreen as default } from '#/features/marketplace/components/marketplace-screen';
