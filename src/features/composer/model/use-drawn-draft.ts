import { type RefObject, useLayoutEffect, useSyncExternalStore } from 'react';
import type { TextInput } from 'react-native';
import { mentionDraft } from '#/features/message-content/model/mention-draft';
import { placeCaret, showsByItself } from '#/ui/blocks/message-text-input';
import type { ComposerText } from './composer-text';
import type { ComposerDraft } from './composer-types';

/** An empty input shows its placeholder, and mentions have a colour of their own. */
const isPlain = (draft: string) => draft !== '' && mentionDraft(draft).mentions.length === 0;

/** What the input is to be drawn with. Letters that it shows by itself draw nothing. */
export function useDrawnDraft(
  draft: ComposerDraft,
  text: ComposerText,
  input: RefObject<TextInput | null>,
  isFocused: boolean,
): { text: string } {
  const drawn = useSyncExternalStore(
    (draw) =>
      draft.subscribe((now, before) => {
        const isLetter = isPlain(before.text) && isPlain(now.text);
        if (!isLetter || !showsByItself(input.current, now.text)) draw();
      }),
    draft.getState,
  );
  useLayoutEffect(() => {
    const field = input.current;
    // Without the keyboard an input forgets its caret, so that waits until it is back.
    const place = isFocused && field?.isFocused() ? text.takeCaret(drawn.text) : null;
    if (field && place !== null) return placeCaret(field, place);
  }, [drawn, text, input, isFocused]);
  return drawn;
}
