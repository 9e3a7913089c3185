export { ServerCustomAgentScreen as default } from '#/features/providers/components/custom-agent-screen';
