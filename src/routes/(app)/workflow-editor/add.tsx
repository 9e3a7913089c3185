export { WorkflowAddStepScreen as default } from '#/features/workflows/components/workflow-add-step-screen';
