export { ServerProviderScreen as default } from '#/features/servers/components/provider-screen';
