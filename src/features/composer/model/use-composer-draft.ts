import { type RefObject, useLayoutEffect, useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { type ComposerOwner, createComposerEvents } from './composer-events';
import { createComposerSendGate } from './composer-send-gate';
import { ComposerText } from './composer-text';

const NO_FILES: readonly never[] = [];

/** The text of a composer, and the events that change and send it. They stay the same with each letter. */
export function useComposerDraft(owner: ComposerOwner, input: RefObject<TextInput | null>) {
  const { draft, disabled, attachments, sendRetryVersion } = owner;
  const [text] = useState(() => new ComposerText(draft.getState().text));
  const [gate] = useState(createComposerSendGate);
  const [query, setQuery] = useState<string | null>(null);
  const [isFocused, setFocused] = useState(false);
  const [pastes, setPastes] = useState(0);
  const [inputVersion, setInputVersion] = useState(0);
  const isPreparing = pastes > 0 || attachments?.preparing === true;

  const latest = useRef({ ...owner, isPreparing });
  useLayoutEffect(() => {
    latest.current = { ...owner, isPreparing };
  });
  const [events] = useState(() =>
    createComposerEvents({
      text,
      gate,
      input,
      latest,
      setQuery,
      setFocused,
      countPastes: (more) => setPastes((count) => count + more),
      redrawInput: () => setInputVersion((version) => version + 1),
    }),
  );

  useLayoutEffect(() => {
    const take = (written: { text: string }) => {
      if (!text.replace(written.text)) return;
      // What has come back, or from elsewhere, was not sent yet. An empty composer has just sent something.
      if (written.text !== '') gate.edit();
      events.showQuery();
    };
    take(draft.getState());
    return draft.subscribe(take);
  }, [draft, text, gate, events]);

  const items = attachments?.items ?? NO_FILES;
  useLayoutEffect(() => {
    if (items.length > 0) gate.edit();
  }, [items, gate]);
  useLayoutEffect(() => {
    if (sendRetryVersion === 0) return;
    gate.allowRetry();
    // It did not leave: who goes on writing may have the keyboard still.
    text.open();
  }, [sendRetryVersion, gate, text]);
  useLayoutEffect(() => {
    if (!disabled) return;
    gate.cancel();
    input.current?.blur();
  }, [disabled, gate, input]);

  return {
    text,
    query,
    isFocused,
    /** A long text or a file is on its way into the message. */
    isPreparing,
    /** Draw another input when it changes. */
    inputVersion,
    events,
  };
}
