/*
 * Lets the user choose what reads replies aloud, and sets up the voice that speaks on the phone.
 * EngineSection offers two engines, each with a subtitle that tells its voice or what it still
 * lacks, and saves the choice through the parent. SupertonicSection joins the model's download,
 * the choice of a voice and a sample to listen to. The sample is played by the parent's preview
 * under SETTINGS_PREVIEW_ID, which the section for the cloud voices uses too, so both show the
 * state of one sample.
 */
import { useText } from '#/i18n/text-bundle';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { elevenLabsVoiceParts } from '../model/elevenlabs';
import { supertonicModel, useSupertonicModel } from '../model/speech-models';
import { useModelStatus } from '../model/use-model-status';
import type { VoicePreview } from '../model/use-voice-preview';
import { supertonicVoiceLabel } from '../model/voice-labels';
import { useVoiceSettings, type VoiceSettings } from '../model/voice-settings';
import { EngineChoice } from './engine-choice';
import { ModelRow } from './model-row';
import { ListenRow, VoiceRow } from './voice-rows';

/** Of the sample on the page of the voice settings. */
export const SETTINGS_PREVIEW_ID = 'settings';

/** What reads aloud. */
export function EngineSection({ save }: { save: (change: Partial<VoiceSettings>) => void }) {
  const { t } = useText();
  const engine = useVoiceSettings((settings) => settings.engine);
  const hasKey = useVoiceSettings((settings) => settings.hasElevenLabsKey);
  // Two of the subtitles below come from hooks called inside the list. That works because the list
  // is built in full and in the same order on each render; making an entry conditional would break
  // the order of the hooks.
  return (
    <EngineChoice
      title={t('mobile.settings.voice.engine.title')}
      footer={t('mobile.settings.voice.engine.footer')}
      value={engine}
      options={[
        {
          engine: 'supertonic',
          title: t('mobile.settings.voice.engine.supertonic'),
          subtitle: useSupertonicSubtitle(),
        },
        {
          engine: 'elevenlabs',
          title: t('mobile.settings.voice.engine.elevenLabs'),
          subtitle: useElevenLabsSubtitle(),
          setUpPage: hasKey ? undefined : '/settings/elevenlabs-key',
        },
      ]}
      onChange={(chosen) => save({ engine: chosen })}
    />
  );
}

/**
 * Both texts are made beforehand and useModelStatus picks by the model's state: the ready one
 * names the voice, the missing one the size of the download.
 */
function useSupertonicSubtitle(): string {
  const { t, format } = useText();
  const voice = useVoiceSettings((settings) => settings.supertonicVoice);
  return useModelStatus(supertonicModel, {
    ready: t('mobile.settings.voice.engine.supertonicReady', {
      voice: supertonicVoiceLabel(voice, t),
    }),
    missing: t('mobile.settings.voice.engine.supertonicMissing', {
      size: format.fileSize(supertonicModel.bytes),
    }),
  });
}

function useElevenLabsSubtitle(): string {
  const { t } = useText();
  const hasKey = useVoiceSettings((settings) => settings.hasElevenLabsKey);
  const voice = useVoiceSettings((settings) => settings.elevenLabsVoice);
  // The key comes first, because a voice is of no use without it. These returns have to stay below
  // all the hooks above.
  if (!hasKey) return t('mobile.settings.voice.engine.elevenLabsNoKey');
  if (!voice) return t('mobile.settings.voice.elevenLabs.chooseVoice');
  return elevenLabsVoiceParts(voice.name).title;
}

export type SupertonicSectionProps = {
  preview: VoicePreview;
  remove: (step: () => Promise<void>) => void;
};

/** The voices that speak on the phone itself. */
export function SupertonicSection({ preview, remove }: SupertonicSectionProps) {
  const { t } = useText();
  const voice = useVoiceSettings((settings) => settings.supertonicVoice);
  // The sample needs the model on the phone, so listening is off until the download is done,
  // though a voice can be looked up before.
  const isReady = useSupertonicModel(({ phase }) => phase === 'ready');
  return (
    <ToolsSection
      title={t('mobile.settings.voice.supertonic.title')}
      footer={t('mobile.settings.voice.supertonic.footer')}
    >
      <ModelRow
        model={supertonicModel}
        label={t('mobile.settings.voice.supertonic.model')}
        page="mobile.settings.voice.supertonic.title"
        removeTitle={t('mobile.settings.voice.supertonic.removeTitle')}
        removeBody={t('mobile.settings.voice.supertonic.removeBody')}
        onRemove={(step) => {
          // The sample may be speaking with this very model, so it is stopped before the removal
          // begins.
          preview.stop();
          remove(step);
        }}
      />
      <VoiceRow engine="supertonic" voice={supertonicVoiceLabel(voice, t)} />
      <ListenRow
        enabled={isReady}
        playing={preview.playing === SETTINGS_PREVIEW_ID}
        onPress={() =>
          preview.toggle(SETTINGS_PREVIEW_ID, { engine: 'supertonic', supertonicVoice: voice })
        }
      />
    </ToolsSection>
  );
}
