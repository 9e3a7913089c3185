import { defineMessages } from '#/source-texts/translate';

/** Agents that a server can install from the registry. */
export const messages = defineMessages('mobile.server.acpRegistry', {
  'mobile.server.acpRegistry.rowDescription': 'Find and install more agents',
  'mobile.server.acpRegistry.description':
    'These agents speak the Agent Client Protocol (ACP). They run on the server.',
  'mobile.server.acpRegistry.search': 'Search the registry',
  'mobile.server.acpRegistry.searchPlaceholder': 'Search agents',
  'mobile.server.acpRegistry.searchFailed': 'Could not load the registry',
  'mobile.server.acpRegistry.statusFailed':
    'Could not check on the installation. Pull down to try again.',
  'mobile.server.acpRegistry.agents': 'Available',
  'mobile.server.acpRegistry.installedTitle': 'Installed',
  'mobile.server.acpRegistry.empty': 'No agents found',
  'mobile.server.acpRegistry.emptyOthers': 'No other agents found',
  'mobile.server.acpRegistry.rowLabel': '{name}, {status}',
  'mobile.server.acpRegistry.versions': '{installed} installed, {latest} available',
  'mobile.server.acpRegistry.notAvailable': 'Not available',
  'mobile.server.acpRegistry.install': 'Install',
  'mobile.server.acpRegistry.installing': 'Installing…',
  'mobile.server.acpRegistry.installed': 'Installed',
  'mobile.server.acpRegistry.update': 'Update',
  'mobile.server.acpRegistry.installTitle': 'Install {name}?',
  'mobile.server.acpRegistry.installBody':
    'The server will download this agent and run it as “{id}”. Only install agents that you trust.',
  'mobile.server.acpRegistry.installFailed': 'Could not install the agent. Try again.',
  'mobile.server.acpRegistry.updateFailed': 'Could not update the agent. Try again.',
  'mobile.server.acpRegistry.cancelTitle': 'Stop installing {name}?',
  'mobile.server.acpRegistry.cancelInstall': 'Stop',
  'mobile.server.acpRegistry.keepInstalling': 'Keep installing',
  'mobile.server.acpRegistry.cancelFailed': 'Could not stop the installation. Try again.',
  'mobile.server.acpRegistry.remove': 'Remove',
  'mobile.server.acpRegistry.removeBody':
    'If you remove it, agents that use it will need another provider.',
  'mobile.server.acpRegistry.removeFailed': 'Could not remove the agent. Try again.',
  'mobile.server.acpRegistry.unsupported':
    'Update Dovik on this server to install agents from the registry.',
});
