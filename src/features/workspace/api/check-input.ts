import { currentText } from '#/i18n/text-bundle';
import { TransportError } from '#/team-client/links/transport-error';
import { referencedError } from './send-team-request';

/**
 * Gives the answer to a request. When the server takes what the user has entered for wrong, it fails with words
 * for that: to try the same again would be no help.
 */
export async function orCheckInput<Answer>(request: Promise<Answer>): Promise<Answer> {
  try {
    return await request;
  } catch (error) {
    const cause = error instanceof Error ? error.cause : undefined;
    if (!(cause instanceof TransportError) || cause.status !== 400) throw error;
    throw referencedError(currentText().t('uiBlock.form.invalid'), cause.reference, cause);
  }
}
