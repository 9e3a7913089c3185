export { ServerStorageScreen as default } from '#/features/servers/components/storage-screen';
