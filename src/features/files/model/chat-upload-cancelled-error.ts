/** The user has cancelled the upload. */
export class ChatUploadCancelledError extends Error {
  override readonly name = 'ChatUploadCancelledError';

  constructor() {
    super('Attachment upload cancelled.');
  }
}
