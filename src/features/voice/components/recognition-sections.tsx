/*
 * Lets the user choose what turns speech into text, and manages the model that does it on the
 * phone. RecognitionSection reads the current engine, the key and the model's state, and describes
 * each engine to EngineChoice, which calls back only for a real change. ParakeetSection shows the
 * download and removal of the model. Both leave the saving and removing to callbacks from the
 * parent.
 */
import { useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { parakeetModel, parakeetSupported, useParakeetModel } from '../model/speech-models';
import { useModelStatus } from '../model/use-model-status';
import { useVoiceSettings, type VoiceSettings } from '../model/voice-settings';
import { EngineChoice } from './engine-choice';
import { ModelRow } from './model-row';

/** What turns the user's speech into text. */
export function RecognitionSection({ save }: { save: (change: Partial<VoiceSettings>) => void }) {
  const { t, format } = useText();
  const recognition = useVoiceSettings((settings) => settings.recognition);
  const hasKey = useVoiceSettings((settings) => settings.hasElevenLabsKey);
  // Passed without being called: React runs it once for the first render and keeps the answer for
  // as long as the section is shown.
  const [isSupported] = useState(parakeetSupported);
  // Asked for on an unsupported phone too, since a hook must run on every render; the row then
  // shows the other subtitle instead.
  const parakeetStatus = useModelStatus(parakeetModel, {
    ready: t('mobile.settings.voice.recognition.parakeetReady'),
    missing: t('mobile.settings.voice.engine.supertonicMissing', {
      size: format.fileSize(parakeetModel.bytes),
    }),
  });
  // Without a key, the cloud engine's row has a setUpPage, so a tap opens the key page and
  // onChange isn't called. The "use=recognition" in that address tells the key page which job the
  // key is meant for. With a key, the same row saves the engine like the others do.
  return (
    <EngineChoice
      title={t('mobile.settings.voice.recognition.title')}
      footer={t('mobile.settings.voice.recognition.footer')}
      value={recognition}
      options={[
        {
          engine: 'system',
          title: t('mobile.settings.voice.recognition.system'),
          subtitle: t('mobile.settings.voice.recognition.systemHint'),
        },
        {
          engine: 'parakeet',
          title: t('mobile.settings.voice.recognition.parakeet'),
          subtitle: isSupported
            ? parakeetStatus
            : t('mobile.settings.voice.recognition.parakeetUnsupported'),
          disabled: !isSupported,
        },
        {
          engine: 'elevenlabs',
          title: t('mobile.settings.voice.recognition.elevenLabs'),
          subtitle: hasKey
            ? t('mobile.settings.voice.recognition.elevenLabsHint')
            : t('mobile.settings.voice.engine.elevenLabsNoKey'),
          setUpPage: hasKey ? undefined : '/settings/elevenlabs-key?use=recognition',
        },
      ]}
      onChange={(engine) => save({ recognition: engine })}
    />
  );
}

/** The model that recognises speech on the phone. */
export function ParakeetSection({ remove }: { remove: (step: () => Promise<void>) => void }) {
  // The removal is confirmed in ModelRow first; only then does the parent's remove get the step to
  // run.
  const { t } = useText();
  // Until then, the phone's own recogniser listens, which may ask the network.
  const isReady = useParakeetModel(({ phase }) => phase === 'ready');
  return (
    <ToolsSection
      title={t('mobile.settings.voice.recognition.parakeet')}
      footer={isReady ? t('mobile.settings.voice.recognition.parakeetFooter') : undefined}
    >
      <ModelRow
        model={parakeetModel}
        label={t('mobile.settings.voice.recognition.model')}
        page="mobile.settings.voice.recognition.parakeet"
        removeTitle={t('mobile.settings.voice.recognition.removeTitle')}
        removeBody={t('mobile.settings.voice.recognition.removeBody')}
        onRemove={remove}
      />
    </ToolsSection>
  );
}
