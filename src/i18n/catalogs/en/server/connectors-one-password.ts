/*
 * English texts for linking a server to 1Password with a pasted service account token, then
 * showing the vaults and logins that agents may use, and for disconnecting again.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * The token is described as kept by {host}, so howItWorks must stay true to where it is stored.
 * Only loginCount varies with number: 1 gives “1 login”, while 0 or 3 takes the other form, “0
 * logins” or “3 logins”.
 */
export const messages = defineMessages('mobile.server.connectors.onePassword', {
  'mobile.server.connectors.onePassword.title': '1Password',
  'mobile.server.connectors.onePassword.summary': 'Let agents use logins from 1Password',
  'mobile.server.connectors.onePassword.description':
    'Agents on {host} can sign in to sites with logins from 1Password.',
  'mobile.server.connectors.onePassword.token': 'Token',
  'mobile.server.connectors.onePassword.tokenPlaceholder': 'Paste the token',
  'mobile.server.connectors.onePassword.howItWorks':
    'In 1Password, create a service account for the vaults that agents may use. Paste its token here, and {host} keeps it.',
  'mobile.server.connectors.onePassword.connect': 'Connect',
  'mobile.server.connectors.onePassword.connecting': 'Connecting…',
  'mobile.server.connectors.onePassword.connectingBody': '{host} is connecting to 1Password.',
  'mobile.server.connectors.onePassword.vaultTitle': 'Vaults',
  'mobile.server.connectors.onePassword.vaultFooter':
    'Agents can only use logins from these vaults.',
  'mobile.server.connectors.onePassword.loginCount': {
    one: '{count} login',
    other: '{count} logins',
  },
  'mobile.server.connectors.onePassword.disconnect': 'Disconnect 1Password',
  'mobile.server.connectors.onePassword.disconnectTitle': 'Disconnect 1Password?',
  'mobile.server.connectors.onePassword.disconnectBody':
    'Agents on {host} will no longer be able to use logins from 1Password.',
});
