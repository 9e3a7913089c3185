export { WorkflowEditorScreen as default } from '#/features/workflows/components/workflow-editor-screen';
