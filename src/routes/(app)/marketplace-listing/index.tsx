export { MarketplaceListingScreen as default } from '#/features/marketplace/components/marketplace-listing-screen';
