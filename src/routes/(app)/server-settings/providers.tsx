export { ServerProvidersScreen as default } from '#/features/servers/components/providers-screen';
