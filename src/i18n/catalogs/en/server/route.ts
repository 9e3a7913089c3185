import { defineMessages } from '#/source-texts/translate';

/** Titles of the server settings pages. */
export const messages = defineMessages('mobile.server.route', {
  'mobile.server.route.settings': 'Server settings',
  'mobile.server.route.cropLogo': 'Crop logo',
  'mobile.server.route.invite': 'Invite people',
  'mobile.server.route.member': 'Member',
  'mobile.server.route.roles': 'Access roles',
  'mobile.server.route.role': 'Role',
  'mobile.server.route.timezone': 'Time zone',
  'mobile.server.route.storage': 'Storage',
  'mobile.server.route.storageFiles': 'All files',
  'mobile.server.route.providers': 'AI providers',
  'mobile.server.route.provider': 'Provider',
  'mobile.server.route.acpRegistry': 'Agent registry',
  'mobile.server.route.mcp': 'MCP servers',
  'mobile.server.route.mcpServer': 'MCP server',
  'mobile.server.route.browserProfiles': 'Browser profiles',
  'mobile.server.route.connectors': 'Connectors',
  'mobile.server.route.vault': 'Vault',
  'mobile.server.route.sites': 'Sites',
  'mobile.server.route.import': 'Import agents',
  'mobile.server.route.transfer': 'Transfer',
  'mobile.server.route.transferExport': 'Export',
  'mobile.server.route.transferImport': 'Import',
  'mobile.server.route.updates': 'Software updates',
});
