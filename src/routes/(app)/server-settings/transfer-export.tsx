export { ServerTransferExportScreen as default } from '#/features/servers/components/transfer-export-screen';
