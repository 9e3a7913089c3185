export { RoleScreen as default } from '#/features/servers/components/role-screen';
