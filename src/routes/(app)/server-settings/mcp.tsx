export { ServerMcpScreen as default } from '#/features/servers/components/mcp-screen';
