export { WorkflowStepScreen as default } from '#/features/workflows/components/workflow-step-screen';
