export { ServerTransferImportScreen as default } from '#/features/servers/components/transfer-import-screen';
