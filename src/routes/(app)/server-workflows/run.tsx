export { WorkflowRunScreen as default } from '#/features/workflows/components/workflow-run-screen';
