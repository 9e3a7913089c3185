export { ScanInviteScreen as default } from '#/features/servers/components/scan-invite-screen';
