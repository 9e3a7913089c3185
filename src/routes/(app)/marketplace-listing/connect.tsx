export { MarketplaceAppConnectScreen as default } from '#/features/marketplace/components/app-connect-screen';
