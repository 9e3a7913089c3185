export { ServerSitesScreen as default } from '#/features/servers/components/sites-screen';
