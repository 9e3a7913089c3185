/**
 * Lets one press send once. While the input has the keyboard, its last word may still be composed, by an IME or by
 * autocorrection: the input is then blurred first, and the message leaves with the text that it reports at the end.
 */
export type ComposerSendGate = {
  focus(): void;
  edit(): void;
  /** Nothing may be sent any more. */
  cancel(): void;
  /** The same text may go out again. */
  allowRetry(): void;
  /** The user wants to send: blur the input, send at once, or do nothing. */
  request(): 'none' | 'blur' | 'send';
  /** The input has reported its last text. True when that is to be sent. */
  commit(): boolean;
  /** The input itself asks to send. True when it may. */
  submit(): boolean;
};

export function createComposerSendGate(): ComposerSendGate {
  let hasFocus = false;
  let awaitsCommit = false;
  let isSent = false;
  return {
    focus() {
      hasFocus = true;
      isSent = false;
    },
    edit() {
      if (!awaitsCommit) isSent = false;
    },
    cancel() {
      awaitsCommit = false;
    },
    allowRetry() {
      awaitsCommit = false;
      isSent = false;
    },
    request() {
      if (awaitsCommit || isSent) return 'none';
      if (hasFocus) {
        awaitsCommit = true;
        return 'blur';
      }
      isSent = true;
      return 'send';
    },
    commit() {
      hasFocus = false;
      if (!awaitsCommit) return false;
      awaitsCommit = false;
      isSent = true;
      return true;
    },
    submit() {
      if (isSent) return false;
      awaitsCommit = false;
      isSent = true;
      return true;
    },
  };
}
