/*
 * Shows the rows for a connected cloud speech account: the saved key, the voice with its sample,
 * and the removal of the key. The voice and sample rows appear only where the account also reads
 * replies aloud; otherwise the footer speaks of recognition alone. The preview and the running of
 * the removal belong to the parent, which passes both in.
 */
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { elevenLabsVoiceParts } from '../model/elevenlabs';
import { clearElevenLabsVoices } from '../model/elevenlabs-voices';
import type { VoicePreview } from '../model/use-voice-preview';
import { removeElevenLabsKey, useVoiceSettings } from '../model/voice-settings';
import { SETTINGS_PREVIEW_ID } from './reply-voice-sections';
import { ListenRow, VoiceRow } from './voice-rows';

export type ElevenLabsSectionProps = {
  preview: VoicePreview;
  /** It speaks too, and has a voice to choose. */
  readsReplies: boolean;
  /**
   * Gets the step without it having been started; the caller runs it and so can deal with its
   * failure.
   */
  remove: (step: () => Promise<void>) => void;
};

/** The user's account of the cloud speech service. */
export function ElevenLabsSection({ preview, readsReplies, remove }: ElevenLabsSectionProps) {
  const { t } = useText();
  // Null until the user has chosen a voice. The voice row then asks for a choice and the sample
  // can't be played.
  const voice = useVoiceSettings((settings) => settings.elevenLabsVoice);

  const removeKey = async () => {
    const question = {
      title: t('mobile.settings.voice.elevenLabs.removeTitle'),
      body: t('mobile.settings.voice.elevenLabs.removeBody'),
      yes: t('mobile.settings.voice.elevenLabs.removeKey'),
    };
    // Nothing has been touched up to here, so a "no" leaves the sample playing and the voices in
    // place. After a "yes", the sample stops and the voices are cleared before the key itself is
    // handed over for removal.
    if (!(await askFirst(question))) return;
    preview.stop();
    clearElevenLabsVoices();
    remove(removeElevenLabsKey);
  };
  return (
    <ToolsSection
      title={t('mobile.settings.voice.elevenLabs.title')}
      footer={t(
        `mobile.settings.voice.elevenLabs.${readsReplies ? 'footer' : 'recognitionFooter'}`,
      )}
    >
      <LinkRow
        title={t('mobile.settings.voice.elevenLabs.key')}
        subtitle={t('mobile.settings.voice.elevenLabs.keySaved')}
        href="/settings/elevenlabs-key"
      />
      {readsReplies && (
        <VoiceRow
          engine="elevenlabs"
          voice={
            voice
              ? elevenLabsVoiceParts(voice.name).title
              : t('mobile.settings.voice.elevenLabs.chooseVoice')
          }
        />
      )}
      {readsReplies && (
        <ListenRow
          enabled={voice !== null}
          playing={preview.playing === SETTINGS_PREVIEW_ID}
          onPress={() => {
            // The row is already disabled without a voice, but the type still allows null here.
            if (!voice) return;
            preview.toggle(SETTINGS_PREVIEW_ID, { engine: 'elevenlabs', elevenLabsVoice: voice });
          }}
        />
      )}
      <Row
        title={t('mobile.settings.voice.elevenLabs.removeKey')}
        wrap
        destructive
        onPress={removeKey}
      />
    </ToolsSection>
  );
}
