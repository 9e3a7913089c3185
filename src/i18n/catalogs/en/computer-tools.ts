/*
 * Texts for a computer that is offline and for a list of servers. With an earlier reading to show,
 * offlineCached fits; offline tells the user to connect first.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.computerTools', {
  'mobile.computerTools.offlineCached': 'This computer is offline. This is the last reading.',
  'mobile.computerTools.offline': 'This computer is offline. Connect to it to see this.',
  'mobile.computerTools.scan.enterLink': 'Enter link instead',
  'mobile.computerTools.servers.addTitle': 'Add a server',
  'mobile.computerTools.servers.openSettings': 'Settings of {name}',
  'mobile.computerTools.servers.selectHint': 'Opens this server in Dovik',
});
