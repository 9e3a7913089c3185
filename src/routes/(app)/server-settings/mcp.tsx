export { ServerMcpScreen as default } from '#/features/providers/components/mcp-screen';
