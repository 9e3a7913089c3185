export { WorkflowRunsScreen as default } from '#/features/workflows/components/workflow-runs-screen';
