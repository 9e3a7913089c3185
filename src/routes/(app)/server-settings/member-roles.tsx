export { MemberRolesScreen as default } from '#/features/servers/components/member-roles-screen';
