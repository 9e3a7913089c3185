export { ServerProviderAccountScreen as default } from '#/features/servers/components/provider-account-screen';
