import { useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { ComposerBar, ComposerInput, SendButton } from '#/ui';
import { useComposerInset } from '../model/use-composer-inset';

type Props = { agentName: string; onSend: (text: string) => void };

/** Sends plain text. */
export function PlainFooter({ agentName, onSend }: Props) {
  const { t } = useText();
  const [text, setText] = useState('');
  const send = () => {
    setText('');
    onSend(text.trim());
  };
  return (
    <ComposerBar bottomInset={useComposerInset()}>
      <ComposerInput
        accessibilityLabel={t('mobile.chat.composer.messageAgent', { name: agentName })}
        placeholder={t('mobile.chat.composer.ask', { name: agentName })}
        value={text}
        onChangeText={setText}
      />
      <SendButton
        label={t('mobile.chat.composer.send')}
        disabled={!/\S/.test(text)}
        onPress={send}
      />
    </ComposerBar>
  );
}
