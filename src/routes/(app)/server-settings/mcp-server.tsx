export { ServerMcpServerScreen as default } from '#/features/providers/components/mcp-server-screen';
