export { ServerTransferScreen as default } from '#/features/servers/components/transfer-screen';
