export { ServerImportScreen as default } from '#/features/agent-import/components/server-import-screen';
