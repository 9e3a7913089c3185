export { ServerProviderAccountScreen as default } from '#/features/providers/components/provider-account-screen';
