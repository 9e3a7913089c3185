export { InviteScreen as default } from '#/features/servers/components/invite-screen';
