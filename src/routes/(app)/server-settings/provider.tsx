export { ServerProviderScreen as default } from '#/features/providers/components/provider-screen';
