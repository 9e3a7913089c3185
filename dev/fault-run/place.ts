/** Where the user writes to somebody. */
export type Place = {
  readonly steps: Readonly<Record<string, () => Promise<void>>>;
  /** What the user does there, the frequent things more than once. */
  readonly wishes: readonly string[];
  /** Starts the app there, as after its end. */
  open(): Promise<void>;
  /** Goes there from the list of chats. */
  enter(): Promise<void>;
  isOpen(): Promise<boolean>;
  /** What is wrong with all that was written there. */
  findProblems(): Promise<string[]>;
  /** Does what only the user can, once nothing else goes wrong. */
  tidyUp(): Promise<void>;
};
