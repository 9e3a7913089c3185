/*
 * Shows the voice settings in one of two forms: a page of listening and speaking sections where
 * the native speech module exists, else the dictation language or a note. VoiceSettingsPage owns
 * the sample preview and the stored choices and hands them to the sections as preview, save and
 * remove, so their errors meet in the page's form. The sections read the settings store
 * themselves, so a saved change decides which of them show next.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect, useState } from 'react';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useText } from '#/i18n/text-bundle';
import { speechNative } from '#/native/speech';
import { speechRecognizer } from '#/platform/speech-recognizer';
import { lastError } from '#/shared/lib/last-error';
import { firstOf } from '#/shared/lib/route-parameter';
import { useStoredChoice } from '#/shared/lib/use-stored-choice';
import { Note } from '#/ui/blocks/cards';
import { Segmented } from '#/ui/blocks/controls';
import { GLYPHS } from '#/ui/icons/glyphs';
import { loadElevenLabsVoices, useElevenLabsVoices } from '../model/elevenlabs-voices';
import { recognitionAvailable } from '../model/recognition-options';
import { useReplyVoiceReady } from '../model/reply-voices';
import { parakeetModel, parakeetSupported, useParakeetModel } from '../model/speech-models';
import { modelCaptureAvailable } from '../model/use-model-dictation';
import { useVoicePreview, type VoicePreview } from '../model/use-voice-preview';
import { saveVoiceSettings, useVoiceSettings, type VoiceSettings } from '../model/voice-settings';
import { DictationLanguageSection } from './dictation-language-section';
import { ElevenLabsSection } from './elevenlabs-section';
import { ParakeetSection, RecognitionSection } from './recognition-sections';
import { EngineSection, SupertonicSection } from './reply-voice-sections';

type Tab = 'listening' | 'speaking';

/** What hears the user, and what speaks for the agents. */
export function VoiceSettingsScreen() {
  const { t } = useText();
  if (speechNative !== null) return <VoiceSettingsPage />;
  const hearsByItself = speechRecognizer !== null && recognitionAvailable(speechRecognizer);
  return (
    <SettingsPage title={t('mobile.settings.voice.title')}>
      {hearsByItself ? (
        <DictationLanguageSection />
      ) : (
        <Note>{t('mobile.settings.voice.unavailable')}</Note>
      )}
    </SettingsPage>
  );
}

function VoiceSettingsPage() {
  const { t } = useText();
  // From a chat: "talking" with the agent, or "reading" a message aloud, lacks a voice.
  const purpose = firstOf(useLocalSearchParams<{ for?: string }>().for);
  // Any non-empty purpose opens the speaking tab, but just as the initial state: a later change of
  // the parameter does not move the tab. Where modelCaptureAvailable is false no tabs are drawn,
  // and the speaking sections show whatever this holds.
  const [tab, setTab] = useState<Tab>(purpose ? 'speaking' : 'listening');
  const preview = useVoicePreview();
  const choice = useStoredChoice();
  // Removals get a stored choice of their own, with their own message key, apart from that of the
  // saves.
  const removal = useStoredChoice('mobile.settings.voice.removeFailed');
  useFirstLook();

  const engine = useVoiceSettings((settings) => settings.engine);
  // The effect below runs on mount and after each change of engine. With stop among its
  // dependencies, a render that merely brought a new function could end a sample that is playing.
  const { stop } = preview;
  // biome-ignore lint/correctness/useExhaustiveDependencies: another engine has another voice
  useEffect(stop, [engine]);

  const sections = {
    preview,
    save: (change: Partial<VoiceSettings>) => void choice.store(() => saveVoiceSettings(change)),
    remove: (step: () => Promise<void>) => void removal.store(step),
  };
  const error = lastError(choice, removal, preview);
  return (
    <SettingsPage title={t('mobile.settings.voice.title')} form={{ isBusy: false, error }}>
      {purpose === 'talking' && <TalkingNote />}
      {modelCaptureAvailable && (
        <Segmented<Tab>
          items={[
            { key: 'listening', label: t('mobile.settings.voice.tab.listening') },
            { key: 'speaking', label: t('mobile.settings.voice.tab.speaking') },
          ]}
          value={tab}
          onChange={(next) => {
            // The page owns the preview, not the sections of a tab, so the sample is stopped here
            // before the sections are exchanged.
            stop();
            setTab(next);
          }}
        />
      )}
      {modelCaptureAvailable && tab === 'listening' ? (
        <ListeningSections {...sections} />
      ) : (
        <SpeakingSections {...sections} />
      )}
      {!modelCaptureAvailable && <DictationLanguageSection />}
    </SettingsPage>
  );
}

/** It stays when the voice is there: the rows below would move under the finger. */
function TalkingNote() {
  const { t } = useText();
  return useReplyVoiceReady() ? (
    <Note tone="ok" glyph={GLYPHS.check}>
      {t('mobile.chat.liveVoice.voiceReady')}
    </Note>
  ) : (
    <Note>{t('mobile.chat.liveVoice.voiceNeeded')}</Note>
  );
}

/** Asks for what the page shows and nobody has asked for yet. */
function useFirstLook(): void {
  // Subscribed rather than read once, so that a key added while the page is open starts the first
  // load of voices.
  const hasKey = useVoiceSettings((settings) => settings.hasElevenLabsKey);
  useEffect(() => {
    if (useParakeetModel.getState().phase === 'unknown') parakeetModel.check();
  }, []);
  // A load starts from 'idle' alone, so a failed one is not repeated on each visit. The voice
  // choice page, by contrast, loads from any phase but 'ready'.
  useEffect(() => {
    if (hasKey && useElevenLabsVoices.getState().phase === 'idle') void loadElevenLabsVoices();
  }, [hasKey]);
}

type SectionsProps = {
  preview: VoicePreview;
  save: (change: Partial<VoiceSettings>) => void;
  remove: (step: () => Promise<void>) => void;
};

/**
 * RecognitionSection stands in every case, and the stored recognition decides what follows it.
 * With 'elevenlabs' but no key, or 'parakeet' where it is not supported, nothing follows.
 */
function ListeningSections({ preview, save, remove }: SectionsProps) {
  const recognition = useVoiceSettings((settings) => settings.recognition);
  const hasKey = useVoiceSettings((settings) => settings.hasElevenLabsKey);
  return (
    <>
      <RecognitionSection save={save} />
      {recognition === 'system' && <DictationLanguageSection />}
      {recognition === 'parakeet' && parakeetSupported() && <ParakeetSection remove={remove} />}
      {recognition === 'elevenlabs' && hasKey && (
        <ElevenLabsSection preview={preview} readsReplies={false} remove={remove} />
      )}
    </>
  );
}

function SpeakingSections({ preview, save, remove }: SectionsProps) {
  // Both conditions must hold: with engine 'elevenlabs' but no key this is false, and the
  // Supertonic section shows instead.
  const isCloud = useVoiceSettings(
    ({ engine, hasElevenLabsKey }) => engine === 'elevenlabs' && hasElevenLabsKey,
  );
  return (
    <>
      <EngineSection save={save} />
      {isCloud ? (
        <ElevenLabsSection preview={preview} readsReplies remove={remove} />
      ) : (
        <SupertonicSection preview={preview} remove={remove} />
      )}
    </>
  );
}
