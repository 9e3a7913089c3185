export { ServerAcpRegistryScreen as default } from '#/features/servers/components/acp-registry-screen';
