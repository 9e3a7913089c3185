export { MemberScreen as default } from '#/features/servers/components/member-screen';
