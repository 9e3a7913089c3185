export { ServerAcpRegistryScreen as default } from '#/features/providers/components/acp-registry-screen';
