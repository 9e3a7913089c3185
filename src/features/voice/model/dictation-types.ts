/** "starting": the phone may still ask for the microphone. "stopping": the last words are awaited. */
export type DictationPhase = 'idle' | 'starting' | 'listening' | 'stopping';

/**
 * How the last turn ended: what was heard by then counts as said only when it is "done", also after silence.
 * A turn that was cancelled counts as interrupted.
 */
export type DictationOutcome = 'done' | 'failed' | 'interrupted';

/** One way to turn speech into text. All engines look alike to the screens. */
export type DictationControl = {
  /** This phone can dictate so at all. */
  available: boolean;
  phase: DictationPhase;
  /** Null before the first turn has ended. */
  outcome: DictationOutcome | null;
  /** Takes the text that the spoken words are added to. False when no turn can begin now. */
  start(base: string): boolean;
  /** Resolves when the turn has ended, and its last words are there. */
  finish(): Promise<void>;
  /** Ends the turn at once, and gives the text from before it back. */
  cancel(): void;
};

export type DictationOptions = {
  enabled: boolean;
  /** Hears of each change of the text. */
  onDraft(text: string): void;
  /** The microphone hears a voice, whatever it says. */
  onSpeaking?(): void;
};
