export { ToolsServersScreen as default } from '#/features/servers/components/tools-servers-screen';
