/*
 * Picks a page by the route's engine parameter; both pages feed their voices to the same
 * VoiceChoiceList. The Supertonic voices come from a constant, so that page lists them at once and
 * merely holds back playback until the model is ready. The ElevenLabs voices come from a store
 * that has to be loaded, so that page also handles loading, failure with a retry, and an empty
 * result.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { SPEECH_VOICES } from '#/contracts/hosts/voice-settings';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useText } from '#/i18n/text-bundle';
import { firstOf } from '#/shared/lib/route-parameter';
import { EmptyState } from '#/ui/blocks/states';
import { type ElevenLabsErrorCode, elevenLabsVoiceParts } from '../model/elevenlabs';
import { loadElevenLabsVoices, useElevenLabsVoices } from '../model/elevenlabs-voices';
import { useSupertonicModel } from '../model/speech-models';
import { supertonicVoiceLabel } from '../model/voice-labels';
import { useVoiceSettings } from '../model/voice-settings';
import { VoiceChoiceList } from './voice-choice-list';

/** The voices of one engine. */
export function VoiceChoiceScreen() {
  // A missing or unknown engine lands on the Supertonic page, since the comparison tests for
  // 'elevenlabs' alone.
  const engine = firstOf(useLocalSearchParams<{ engine?: string }>().engine);
  return engine === 'elevenlabs' ? <ElevenLabsVoicesPage /> : <SupertonicVoicesPage />;
}

function SupertonicVoicesPage() {
  const { t } = useText();
  const chosen = useVoiceSettings((settings) => settings.supertonicVoice);
  const isReady = useSupertonicModel(({ phase }) => phase === 'ready');
  return (
    <SettingsPage title={t('mobile.settings.voice.supertonic.title')}>
      <VoiceChoiceList
        options={SPEECH_VOICES.map((voice) => ({
          id: voice,
          title: supertonicVoiceLabel(voice, t),
          voice: { engine: 'supertonic', supertonicVoice: voice },
        }))}
        chosenId={chosen}
        isPlayable={isReady}
        footer={t(`mobile.settings.voice.${isReady ? 'choiceFooter' : 'choiceDownloadFirst'}`)}
      />
    </SettingsPage>
  );
}

function ElevenLabsVoicesPage() {
  const { t } = useText();
  const chosen = useVoiceSettings((settings) => settings.elevenLabsVoice);
  const hasKey = useVoiceSettings((settings) => settings.hasElevenLabsKey);
  const { phase, voices, failure } = useElevenLabsVoices();
  // Reading the phase through getState keeps it out of the dependencies: a failed load does not
  // start the next one by itself, while opening the page again after a failure does. A key that
  // arrives later starts the load through hasKey.
  useEffect(() => {
    if (hasKey && useElevenLabsVoices.getState().phase !== 'ready') void loadElevenLabsVoices();
  }, [hasKey]);

  // The effect runs after the first render, so idle with a key already counts as loading.
  // Otherwise phase 'idle' with no voices yet would briefly show the 'noVoices' text.
  const isLoading = phase === 'loading' || (phase === 'idle' && hasKey);
  return (
    <SettingsPage
      title={t('mobile.settings.voice.elevenLabs.title')}
      obstacle={isLoading ? 'loading' : phase === 'failed' ? 'failed' : null}
      texts={{ failed: failureText(failure) }}
      onRetry={loadElevenLabsVoices}
    >
      {voices.length > 0 && phase !== 'failed' && (
        <VoiceChoiceList
          options={voices.map((voice) => {
            const { title, description } = elevenLabsVoiceParts(voice.name);
            const choice = { engine: 'elevenlabs', elevenLabsVoice: voice } as const;
            return { id: voice.id, title, description, voice: choice };
          })}
          chosenId={chosen?.id}
          isPlayable={hasKey}
          footer={hasKey ? t('mobile.settings.voice.choiceFooter') : undefined}
        />
      )}
      {voices.length === 0 && !isLoading && phase !== 'failed' && (
        <EmptyState
          title={t(
            hasKey
              ? 'mobile.settings.voice.elevenLabs.noVoices'
              : 'mobile.settings.voice.engine.elevenLabsNoKey',
          )}
        />
      )}
    </SettingsPage>
  );
}

/**
 * Returns a text key, not a translated text. It is called on every render, failed or not, so it
 * must accept null, which takes the default branch.
 */
function failureText(failure: ElevenLabsErrorCode | null) {
  switch (failure) {
    case 'missing-voices-permission':
      return 'mobile.settings.voice.elevenLabs.missingVoicesPermission';
    case 'invalid-key':
      return 'mobile.chat.liveVoice.elevenLabsKeyInvalid';
    default:
      return 'mobile.settings.voice.elevenLabs.voicesFailed';
  }
}
