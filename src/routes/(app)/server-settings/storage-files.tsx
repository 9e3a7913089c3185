export { ServerStorageFilesScreen as default } from '#/features/servers/components/storage-files-screen';
