/*
 * Draws the input for an agent and the one button beside it, which either sends or stops. The
 * parent owns the draft: the input shows the text derived from it, and each edit is worked back
 * into the draft before it goes up.
 */
import { useText } from '#/i18n/text-bundle';
import { ComposerBar, ComposerInput, SendButton } from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { ChatComposerProps } from '../model/composer-types';
import { editMentionDraft, mentionDraft } from '../model/mention-draft';

/** Where the user writes to an agent. */
export function ChatComposer(props: ChatComposerProps) {
  const { agentName: name, draft, disabled, stopping = false, onChangeDraft, onStop } = props;
  const { t } = useText();
  // A draft of spaces or line breaks, such as "  \n", counts as empty: it cannot be sent, and it
  // leaves the stop button in place.
  const isEmpty = !/\S/.test(draft);
  return (
    <ComposerBar bottomInset={props.bottomInset}>
      <ComposerInput
        accessibilityLabel={t('mobile.chat.composer.messageAgent', { name })}
        placeholder={props.placeholder ?? t('mobile.chat.composer.ask', { name })}
        editable={!disabled}
        value={mentionDraft(draft).text}
        onChangeText={(text) => onChangeDraft(editMentionDraft(draft, text))}
      />
      {isEmpty && onStop ? (
        <SendButton
          label={t('mobile.chat.composer.stop', { name })}
          glyph={GLYPHS.hand}
          disabled={disabled || stopping}
          onPress={onStop}
        />
      ) : (
        <SendButton
          label={t('mobile.chat.composer.send')}
          disabled={disabled || isEmpty}
          onPress={() => props.onSend(draft)}
        />
      )}
    </ComposerBar>
  );
}
