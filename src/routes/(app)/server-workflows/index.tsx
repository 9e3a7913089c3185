export { WorkflowsScreen as default } from '#/features/workflows/components/workflows-screen';
