export { ServerCustomProviderScreen as default } from '#/features/providers/components/custom-provider-screen';
