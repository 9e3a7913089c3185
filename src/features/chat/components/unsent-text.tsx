/*
 * Offers the leftover draft of a conversation as a card with a copy button, and draws nothing if
 * there is no text.
 */
import { useState } from 'react';
import { useStore } from 'zustand';
import { type ComposerPlace, keptComposer } from '#/features/composer/model/kept-composers';
import { mentionDraft } from '#/features/message-content/model/mention-draft';
import { useText } from '#/i18n/text-bundle';
import { Card } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { ButtonRow } from '#/ui/blocks/list';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Text } from '#/ui/primitives/text';
import { useCopyMessage } from '../model/use-copy-message';

/**
 * Limits only what is shown; the button copies the whole text.
 */
const LINES = 6;

/** What the user was writing in a conversation that somebody else has deleted: no composer shows it any more. */
export function UnsentText({ place }: { place: ComposerPlace }) {
  const { t } = useText();
  // Looked up once per mount. A later change of `place` is not followed, so another place needs a
  // new instance.
  const [{ draft }] = useState(() => keptComposer(place));
  // Follows the draft as it changes. Trimming makes a draft of mere spaces count as empty.
  const text = mentionDraft(useStore(draft, (state) => state.text)).text.trim();
  const { copied, copy } = useCopyMessage(text);
  if (text === '') return null;
  return (
    <Card>
      <Text numberOfLines={LINES}>{text}</Text>
      <ButtonRow>
        <Button
          glyph={GLYPHS.clipboard}
          label={t(copied ? 'mobile.chat.message.copied' : 'mobile.chat.message.copy')}
          onPress={copy}
        />
      </ButtonRow>
    </Card>
  );
}
