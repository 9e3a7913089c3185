export { ServerProvidersScreen as default } from '#/features/providers/components/providers-screen';
