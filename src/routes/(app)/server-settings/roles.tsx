export { RolesScreen as default } from '#/features/servers/components/roles-screen';
