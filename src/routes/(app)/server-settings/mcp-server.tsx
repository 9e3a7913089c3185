export { ServerMcpServerScreen as default } from '#/features/servers/components/mcp-server-screen';
