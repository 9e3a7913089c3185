export { ServerImportGuideScreen as default } from '#/features/agent-import/components/import-guide-screen';
