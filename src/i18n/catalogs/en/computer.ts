/*
 * Texts around a server's settings and members, chiefly for when it is not connected and details
 * may be stale.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.computer', {
  'mobile.computer.settings.accessSection': 'Access',
  'mobile.computer.settings.offline':
    'This server is not connected. What you see may be out of date.',
  'mobile.computer.people.offline':
    'This server is not connected. Connect to it to see and change its members.',
});
