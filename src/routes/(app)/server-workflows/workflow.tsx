export { WorkflowScreen as default } from '#/features/workflows/components/workflow-screen';
