/*
 * English texts for letting a server's agents sign in to sites with logins from Bitwarden. They
 * follow the connection from the API key and master password, through the wait, to the folder that
 * agents may use, and end with disconnecting.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * `{host}` stands for the server that signs in, not the phone, so a text that drops it no longer
 * says who holds the password or must reach the address. `keptHint` and `folderFooter` make
 * promises: if the place where the password is kept or the logins open to agents change, these
 * words must change too. `folderName` is a name, not a word to translate.
 */
export const messages = defineMessages('mobile.server.connectors.bitwarden', {
  'mobile.server.connectors.bitwarden.title': 'Bitwarden',
  'mobile.server.connectors.bitwarden.summary': 'Connect it in Dovik on the server’s computer',
  'mobile.server.connectors.bitwarden.hostSummary': 'Let agents use logins from Bitwarden',
  'mobile.server.connectors.bitwarden.description':
    'Agents on {host} can sign in to sites with logins from Bitwarden.',
  'mobile.server.connectors.bitwarden.howItWorks':
    'Enter the API key and the master password of your Bitwarden account. {host} then signs in for its agents.',
  'mobile.server.connectors.bitwarden.serverUrl': 'Server address',
  'mobile.server.connectors.bitwarden.serverUrlHint':
    'Change this only if you sign in to Bitwarden at another address. {host} must be able to reach it.',
  'mobile.server.connectors.bitwarden.clientId': 'Client ID',
  'mobile.server.connectors.bitwarden.clientSecret': 'Client secret',
  'mobile.server.connectors.bitwarden.masterPassword': 'Master password',
  'mobile.server.connectors.bitwarden.keptHint':
    '{host} keeps this password. It is not saved on your phone.',
  'mobile.server.connectors.bitwarden.connect': 'Connect',
  'mobile.server.connectors.bitwarden.connecting': 'Connecting…',
  'mobile.server.connectors.bitwarden.connectingBody': '{host} is connecting to Bitwarden.',
  'mobile.server.connectors.bitwarden.folderTitle': 'Folder',
  'mobile.server.connectors.bitwarden.folderName': 'Dovik',
  'mobile.server.connectors.bitwarden.folderKind': 'Folder in your Bitwarden vault',
  'mobile.server.connectors.bitwarden.folderFooter':
    'Agents can only use the logins in this folder.',
  'mobile.server.connectors.bitwarden.disconnect': 'Disconnect Bitwarden',
  'mobile.server.connectors.bitwarden.disconnectTitle': 'Disconnect Bitwarden?',
  'mobile.server.connectors.bitwarden.disconnectBody':
    'Agents on {host} will no longer be able to use logins from Bitwarden.',
});
