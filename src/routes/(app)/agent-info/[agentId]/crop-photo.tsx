export { AgentCropPhotoScreen as default } from '#/features/agents/components/agent-crop-photo-screen';
