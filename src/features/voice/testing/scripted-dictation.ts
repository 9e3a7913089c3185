import type {
  DictationControl,
  DictationOptions,
  DictationOutcome,
} from '../model/dictation-types';

type Listener = Pick<DictationOptions, 'onDraft'> & {
  /** As a drawing does: a little later, and only of how it is by then. */
  changed(phase: DictationControl['phase'], outcome: DictationOutcome | null): void;
};

/** For tests: hears what it is told to. */
export class ScriptedDictation implements DictationControl {
  available = true;
  phase: DictationControl['phase'] = 'idle';
  outcome: DictationOutcome | null = null;
  /** Another screen may have the microphone. */
  isFree = true;
  starts = 0;
  listener: Listener | null = null;

  start = (): boolean => {
    if (!this.isFree || this.phase !== 'idle') return false;
    this.starts += 1;
    this.#become('starting');
    return true;
  };

  /** The last words are still to come: `end` tells that they are there. */
  finish = (): Promise<void> => {
    if (this.phase !== 'idle') this.#become('stopping');
    return Promise.resolve();
  };

  cancel = (): void => {
    if (this.phase === 'idle') return;
    this.listener?.onDraft('');
    this.end('interrupted');
  };

  hear(text: string): void {
    if (this.phase === 'idle') throw new Error('Nobody listens.');
    if (this.phase === 'starting') this.#become('listening');
    this.listener?.onDraft(text);
  }

  /** The recogniser is ready, and hears nothing yet. */
  begin(): void {
    this.#become('listening');
  }

  end(outcome: DictationOutcome): void {
    this.outcome = outcome;
    this.#become('idle');
  }

  #become(phase: DictationControl['phase']): void {
    this.phase = phase;
    queueMicrotask(() => this.listener?.changed(this.phase, this.outcome));
  }
}
