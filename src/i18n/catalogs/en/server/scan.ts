/*
 * Texts for scanning an invitation, including the answer to any other QR code.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.server.scan', {
  'mobile.server.scan.title': 'Scan invitation',
  'mobile.server.scan.notInvitation': 'This QR code is not a Dovik invitation. Scan another one.',
});
