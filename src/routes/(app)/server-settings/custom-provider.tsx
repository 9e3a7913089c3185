export { ServerCustomProviderScreen as default } from '#/features/servers/components/custom-provider-screen';
