import { useText } from '#/i18n/text-bundle';
import { Box, ComposerBar, ComposerInput, Note, SendButton, Text } from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import { SPACE } from '#/ui/tokens';
import { useComposerInset } from '../model/use-composer-inset';

type Props = {
  agentName: string;
  /** Stands in place of the input. */
  notice?: string;
  offlineNote?: string;
  error?: string;
  draft: string;
  onChangeDraft: (text: string) => void;
  onSend: (text: string) => void;
  onStop?: () => void;
  isStopping: boolean;
};

/** Sends plain text. */
export function PlainFooter(props: Props) {
  const { notice, offlineNote, error } = props;
  const bottom = useComposerInset();
  return (
    <>
      {offlineNote && <Note tone="warn">{offlineNote}</Note>}
      {error && (
        <Box px="gutter" pb="m">
          <Text variant="small" tone="bad" accessibilityRole="alert">
            {error}
          </Text>
        </Box>
      )}
      {notice ? (
        <Box px="xxl" style={{ paddingBottom: Math.max(SPACE.m, bottom) }}>
          <Text variant="caption" tone="text2" align="center">
            {notice}
          </Text>
        </Box>
      ) : (
        <Composer {...props} bottom={bottom} />
      )}
    </>
  );
}

function Composer(props: Props & { bottom: number }) {
  const { agentName: name, draft, onChangeDraft, onSend, onStop, isStopping, bottom } = props;
  const { t } = useText();
  const isEmpty = !/\S/.test(draft);
  return (
    <ComposerBar bottomInset={bottom}>
      <ComposerInput
        accessibilityLabel={t('mobile.chat.composer.messageAgent', { name })}
        placeholder={t('mobile.chat.composer.ask', { name })}
        value={draft}
        onChangeText={onChangeDraft}
      />
      {isEmpty && onStop ? (
        <SendButton
          label={t('mobile.chat.composer.stop', { name })}
          glyph={GLYPHS.hand}
          disabled={isStopping}
          onPress={onStop}
        />
      ) : (
        <SendButton
          label={t('mobile.chat.composer.send')}
          disabled={isEmpty}
          onPress={() => onSend(draft)}
        />
      )}
    </ComposerBar>
  );
}
