/*
 * Checks how dictationVoice and liveVoice turn a state into what the composer shows. A case lays a
 * small change over a complete base state, then compares a summary of the controls together with
 * the fields that matter there. Expected titles and captions are written out in English, so the
 * cases depend on that wording and on English being the current language.
 */
import { expect, test } from 'vitest';
import { currentText } from '#/i18n/text-bundle';
import { type ComposerVoice, dictationVoice, liveVoice } from './composer-voice';
import type { LiveConversation } from './live-conversation';
import type { VoiceMode } from './use-voice-mode';

const nothing = () => {};

/** What can be seen and pressed at the three controls. */
function controls({ center, trailing }: ComposerVoice): string {
  // Busy is tested first because a starting dictation is both busy and pressable: its spinner can
  // be pressed to stop, yet reads 'busy' here.
  const state = center.busy ? 'busy' : center.pressable ? 'on' : 'off';
  return `${center.glyph} ${state}, ${trailing.icon} ${trailing.enabled ? 'on' : 'off'}`;
}

/**
 * This base permits everything, so an 'off' in a case comes from the change that the case makes.
 */
const review: VoiceMode = {
  stage: 'review',
  exit: null,
  transcript: 'Buy milk',
  available: true,
  phase: 'idle',
  canSend: true,
  canResume: true,
  open: nothing,
  stop: nothing,
  resume: nothing,
  send: nothing,
  cancel: nothing,
};

// In 'closes', canResume is still true but exit is 'cancel', so isUsable is false: the microphone
// goes off, sides becomes false and the transcript is no longer spoken.
test.each<[string, Partial<VoiceMode>, object]>([
  [
    'starts, and can be called off',
    { stage: 'listening', phase: 'starting' },
    { controls: 'spinner busy, send off', hearing: true, sides: true, spoken: '' },
  ],
  [
    'hears, and is not told its own words',
    { stage: 'listening', phase: 'listening', canSend: false },
    { controls: 'level on, send off', hearing: true, sides: false, spoken: '' },
  ],
  ['is read', {}, { controls: 'mic on, send on', hearing: false, sides: true, spoken: 'Buy milk' }],
  [
    'closes',
    { exit: 'cancel', canSend: false },
    { controls: 'mic off, send off', hearing: false, sides: false, spoken: '' },
  ],
])('a dictation %s', (_, change, expected) => {
  const voice = dictationVoice({ ...review, ...change }, currentText().t);
  const { hearing, sides, spoken } = voice;
  expect({ controls: controls(voice), hearing, sides, spoken }).toEqual(expected);
});

/**
 * The empty caption lets the hint 'Say something' through; a caption or an error would take its
 * place.
 */
const listening: LiveConversation = {
  open: true,
  phase: 'listening',
  muted: false,
  caption: '',
  error: null,
  exit: null,
  available: true,
  start: nothing,
  toggleMute: nothing,
  interrupt: nothing,
  end: nothing,
};
const offline = 'The server is not connected. The conversation continues once it is back.';

// Muting reaches the title while listening alone: with phase 'speaking' and muted true the glyph
// is micOff, but the title says Speaking, and spoken stays empty because the agent is not silent.
test.each<[string, Partial<LiveConversation>, object]>([
  [
    'hears, and no screen reader talks to it',
    {},
    {
      controls: 'level on, interrupt off',
      bar: { title: 'Ada · Listening', caption: 'Say something' },
      spoken: '',
    },
  ],
  [
    'is muted',
    { muted: true },
    {
      controls: 'micOff on, interrupt off',
      bar: { title: 'Ada · Microphone off', caption: '' },
      spoken: 'Ada · Microphone off',
    },
  ],
  [
    'sends',
    { phase: 'sending', caption: 'Hello' },
    {
      controls: 'spinner busy, interrupt off',
      bar: { title: 'Ada · Thinking', caption: 'Hello' },
      spoken: 'Ada · Thinking',
    },
  ],
  [
    'could not send what was said',
    { error: 'mobile.chat.liveVoice.notSent', caption: 'Hello' },
    {
      controls: 'level on, interrupt off',
      bar: {
        title: 'Ada · Listening',
        caption: 'Your words could not be sent. Say them again.\nHello',
      },
      spoken: '',
    },
  ],
  [
    'speaks while muted, and no screen reader talks over it',
    { phase: 'speaking', muted: true, caption: 'Hi there' },
    {
      controls: 'micOff on, interrupt on',
      bar: { title: 'Ada · Speaking', caption: 'Hi there' },
      spoken: '',
    },
  ],
  [
    'is offline',
    { phase: 'offline', error: 'mobile.chat.liveVoice.offline' },
    {
      controls: 'mic off, interrupt off',
      bar: { title: 'Ada · Not connected', caption: offline },
      spoken: offline,
    },
  ],
])('a conversation %s', (_, change, expected) => {
  const voice = liveVoice({ ...listening, ...change }, 'Ada', currentText().t, currentText().t);
  expect({ controls: controls(voice), bar: voice.bar, spoken: voice.spoken }).toEqual(expected);
});
