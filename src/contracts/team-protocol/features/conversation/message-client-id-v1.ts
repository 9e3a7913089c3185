import { isDynamicRecord, isIdentifier } from '../../../values/value-guards';

/** A host that has it knows a message again that is sent to it a second time. */
export const TEAM_MESSAGE_CLIENT_ID_CAPABILITY = 'message-client-id-v1';

/** Of the body of a message: the id that the sender gave it, ready to be merged into another body. */
export function decodeMessageClientId(body: unknown): { clientMessageId?: string } {
  const clientMessageId = isDynamicRecord(body) ? body.clientMessageId : undefined;
  if (clientMessageId === undefined) return {};
  if (!isIdentifier(clientMessageId)) throw new Error('Invalid client message id.');
  return { clientMessageId };
}
