export { MembersScreen as default } from '#/features/servers/components/members-screen';
