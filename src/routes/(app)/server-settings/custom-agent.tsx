export { ServerCustomAgentScreen as default } from '#/features/servers/components/custom-agent-screen';
