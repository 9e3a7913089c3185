export type ComposerAction = { mode: 'send' | 'stop'; pressable: boolean; spinner: boolean };

/** What a composer's main button does: it stops an agent only while there is nothing to send. */
export function composerAction({
  disabled,
  hasDraft,
  busy,
  canStop,
  stopping,
}: {
  disabled: boolean;
  hasDraft: boolean;
  /** Something that belongs to the message is still being prepared. */
  busy: boolean;
  canStop: boolean;
  stopping: boolean;
}): ComposerAction {
  if (!hasDraft && !busy && canStop) {
    return { mode: 'stop', pressable: !disabled && !stopping, spinner: stopping };
  }
  return { mode: 'send', pressable: !disabled && !busy && hasDraft, spinner: busy };
}
