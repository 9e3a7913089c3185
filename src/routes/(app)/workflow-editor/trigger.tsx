export { WorkflowTriggerScreen as default } from '#/features/workflows/components/workflow-trigger-screen';
