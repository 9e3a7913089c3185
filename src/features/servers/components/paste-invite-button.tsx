import { useEffect, useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { clipboard } from '#/platform/clipboard';
import { haptics } from '#/shared/lib/haptics';
import { Button } from '#/ui/blocks/controls';
import { GLYPHS } from '#/ui/icons/glyphs';

export type PasteInviteButtonProps = { disabled?: boolean; onPaste: (text: string) => void };

/** Fills in the link that the user has copied; off while there is nothing to paste. */
export function PasteInviteButton({ disabled, onPaste }: PasteInviteButtonProps) {
  const { t } = useText();
  const canPaste = useFilledClipboard();

  async function paste() {
    haptics.impact('soft');
    try {
      const text = (await clipboard.read()).trim() || (await clipboard.readUrl()).trim();
      if (text !== '') onPaste(text);
    } catch {
      // The user did not allow it: the link can still be typed.
    }
  }

  return (
    <Button
      glyph={GLYPHS.clipboard}
      label={t('mobile.server.join.paste')}
      disabled={disabled || !canPaste}
      onPress={paste}
    />
  );
}

/** Whether there is something to paste. The user may leave to copy it, and come back. */
function useFilledClipboard(): boolean {
  const [isFilled, setFilled] = useState(false);
  useEffect(() => {
    const look = async () => {
      try {
        const [text, url] = await Promise.all([clipboard.hasText(), clipboard.hasUrl()]);
        setFilled(text || url);
      } catch {
        // Without an answer, the last one holds.
      }
    };
    look();
    return clipboard.onReturn(look);
  }, []);
  return isFilled;
}
