/*
 * Defines the models, languages, voices, limits and defaults for dictation and speech, and the
 * guards that check such settings when they arrive as unknown values. The constant lists are the
 * source for both sides: types are derived from them for the compiler, and guards are built from
 * them for run time, so the two cannot drift apart. For a server of the user's own, small guards
 * for names and lists are combined into record guards. Rules that span several fields are then
 * added in functions around those.
 */
import {
  anyOf,
  listOf,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isBoolean, isDynamicRecord } from '../values/value-guards';

// Recognition: speech to text.

export const LOCAL_VOICE_MODEL_IDS = [
  'parakeet-tdt-0.6b-v3',
  'bark-3.0-plus',
  'whisper-turbo',
] as const;
/**
 * Follows the list above, so an id added there is part of this type and of isLocalVoiceModelId at
 * once.
 */
export type LocalVoiceModelId = (typeof LOCAL_VOICE_MODEL_IDS)[number];

export const ELEVENLABS_VOICE_MODEL_ID = 'elevenlabs-scribe-v2-realtime';
/**
 * Also contains the cloud model, which has no download; use the local list where a file is needed.
 */
export const VOICE_MODEL_IDS = [...LOCAL_VOICE_MODEL_IDS, ELEVENLABS_VOICE_MODEL_ID] as const;
export type VoiceModelId = (typeof VOICE_MODEL_IDS)[number];
export const DEFAULT_VOICE_MODEL_ID: VoiceModelId = 'parakeet-tdt-0.6b-v3';

export const VOICE_API_KEY_MAX_LENGTH = 512;

export type VoiceModel = {
  name: string;
  /** Whether another language than the automatic one can be chosen. */
  supportsLanguage: boolean;
  /** Whether text shows while the user still speaks. */
  livePreview: boolean;
} & (
  | {
      kind: 'local';
      id: LocalVoiceModelId;
      /** The size of the download. */
      bytes: number;
    }
  | { kind: 'cloud'; id: typeof ELEVENLABS_VOICE_MODEL_ID }
);

/**
 * The compiler ties each id to its kind and asks for bytes on local models only, so check kind
 * before reading bytes. It does not notice an id without an entry, so a new id has to be added
 * here by hand.
 */
export const VOICE_MODELS: readonly VoiceModel[] = [
  {
    kind: 'local',
    id: 'parakeet-tdt-0.6b-v3',
    name: 'Parakeet TDT 0.6B v3',
    bytes: 670_478_772,
    supportsLanguage: false,
    livePreview: true,
  },
  {
    kind: 'local',
    id: 'bark-3.0-plus',
    name: 'Underdog Bark 3.0 Plus',
    bytes: 684_624_267,
    supportsLanguage: false,
    livePreview: true,
  },
  {
    kind: 'local',
    id: 'whisper-turbo',
    name: 'Whisper large-v3 turbo',
    bytes: 1_036_613_791,
    supportsLanguage: true,
    livePreview: false,
  },
  {
    kind: 'cloud',
    id: ELEVENLABS_VOICE_MODEL_ID,
    name: 'ElevenLabs Scribe v2 Realtime',
    supportsLanguage: true,
    livePreview: true,
  },
];

/** Lets the model find out which language is spoken. */
export const AUTOMATIC_VOICE_LANGUAGE = 'automatic';

/**
 * The text runs over several lines, so it is split at any run of white space. Splitting at single
 * spaces would leave line breaks and empty entries in the list.
 */
export const WHISPER_LANGUAGES: readonly string[] =
  `af am ar az be bg bn bs ca cs cy da de el en es et eu fa fi fr gl gu he hi hr hu hy id is it ja jw
  ka kk km kn ko lo lt lv mk ml mn mr ms mt my ne nl no pa pl pt ro ru si sk sl sq sr su sv sw ta te
  th tr uk ur uz vi yue zh`.split(/\s+/);

export type VoiceDictationSettings = { modelId: VoiceModelId; language: string };
/**
 * The two defaults belong together: the default model has supportsLanguage false, so the automatic
 * language is the one that fits it.
 */
export const DEFAULT_VOICE_SETTINGS: VoiceDictationSettings = {
  modelId: DEFAULT_VOICE_MODEL_ID,
  language: AUTOMATIC_VOICE_LANGUAGE,
};

/** The sound in which a recording is taken. */
export const VOICE_AUDIO_LIMITS = {
  sampleRate: 16_000,
  channels: 1,
  bitsPerSample: 16,
  maximumSeconds: 120,
  /** So many seconds of sound after the file's header. */
  maximumWavBytes: 120 * 16_000 * 2 + 44,
  maximumRecordingBytes: 1024 * 1024,
} as const;

/** Five seconds of sound at once. */
export const VOICE_STREAM_LIMITS = { maximumChunkBytes: 160_000 } as const;

// Speech: text read aloud.

export const SPEECH_MODEL_ID = 'supertonic-3';
export const SPEECH_MODEL = {
  id: SPEECH_MODEL_ID,
  name: 'Supertonic 3',
  bytes: 145_296_838,
} as const;

/** The place of a voice in this list is its number in the speech model. */
export const SPEECH_VOICES = ['F1', 'F2', 'F3', 'F4', 'F5', 'M1', 'M2', 'M3', 'M4', 'M5'] as const;
export type SpeechVoice = (typeof SPEECH_VOICES)[number];
/**
 * A place in this short list is not the voice's number: M1 is second here but sixth in
 * SPEECH_VOICES.
 */
export const LOCAL_TALK_VOICES: readonly SpeechVoice[] = ['F1', 'M1'];

/** The voices of the cloud speech service. */
export const GEMINI_SPEECH_VOICES: readonly string[] =
  `Zephyr Puck Charon Kore Fenrir Leda Orus Aoede Callirrhoe Autonoe Enceladus Iapetus Umbriel Algieba
  Despina Erinome Algenib Rasalgethi Laomedeia Achernar Alnilam Schedar Gacrux Pulcherrima Achird
  Zubenelgenubi Vindemiatrix Sadachbia Sadaltager Sulafat`.split(/\s+/);
/**
 * Both names must also occur in GEMINI_SPEECH_VOICES. As that list is typed as plain strings, the
 * compiler does not check this.
 */
export const DEFAULT_TALK_VOICES: readonly string[] = ['Kore', 'Puck'];

/**
 * Split at single spaces, so the codes have to stay on one line with one space between them.
 */
export const SPEECH_LANGUAGES: readonly string[] =
  'ar bg cs da de el en es et fi fr hi hr hu id it ja ko lt lv nl pl pt ro ru sk sl sv tr uk vi'.split(
    ' ',
  );

export type VoiceSpeechSettings = { readReplies: boolean; voice: SpeechVoice };
export const DEFAULT_SPEECH_SETTINGS: VoiceSpeechSettings = { readReplies: false, voice: 'F1' };

export const SPEECH_LIMITS = { maximumTextLength: 1000 } as const;

export const isVoiceModelId = anyOf(VOICE_MODEL_IDS);
export const isLocalVoiceModelId = anyOf(LOCAL_VOICE_MODEL_IDS);
/**
 * Dictation accepts the automatic choice as well as the codes. Speech has no such choice, and its
 * list is shorter: "sw" can be recognised but not read aloud.
 */
export const isVoiceLanguage = anyOf([AUTOMATIC_VOICE_LANGUAGE, ...WHISPER_LANGUAGES]);
export const isSpeechVoice = anyOf(SPEECH_VOICES);
export const isSpeechLanguage = anyOf(SPEECH_LANGUAGES);

// A server of the user's own that does either.

export const VOICE_SERVER_LIMITS = {
  address: 2048,
  apiKey: 4096,
  name: 256,
  entries: 500,
  message: 2000,
} as const;

/** What the server is used for, and with which models. */
export type VoiceServerRoutes = {
  dictation: boolean;
  speech: boolean;
  transcriptionModel: string | null;
  speechModel: string | null;
  voice: string | null;
};

export type VoiceServerSettings = {
  address: string;
  /** Whether a key is stored; the key itself stays where it is. */
  hasApiKey: boolean;
  routes: VoiceServerRoutes;
};

/** What the server offers, or the setting that is at fault. */
export type VoiceServerProbe =
  | { ok: true; models: { transcription: string[]; speech: string[]; voices: string[] } }
  | { ok: false; field: 'address' | 'apiKey'; message: string };

/**
 * An empty name is refused, so "nothing chosen" is written as null and never as an empty text.
 */
const isServerName = nonEmptyTextUpTo(VOICE_SERVER_LIMITS.name);
const isNullableServerName = nullableOf(isServerName);
/**
 * An empty list passes, as a server may offer nothing of one kind. 500 entries pass and 501 do
 * not.
 */
const isServerNames = listOf(isServerName, VOICE_SERVER_LIMITS.entries);

/**
 * Looks at each field by itself; which names are required depends on the switches and is decided
 * in isVoiceServerRoutes.
 */
const hasRouteFields = recordGuard<VoiceServerRoutes>({
  dictation: isBoolean,
  speech: isBoolean,
  transcriptionModel: isNullableServerName,
  speechModel: isNullableServerName,
  voice: isNullableServerName,
});

/**
 * A use that is switched on needs its names: dictation a transcription model, speech both a model
 * and a voice. The reverse is not required, so names may stay stored while a use is off. For
 * example, dictation false with the model "whisper" passes, but dictation true with null fails.
 */
export function isVoiceServerRoutes(value: unknown): value is VoiceServerRoutes {
  return (
    hasRouteFields(value) &&
    (!value.dictation || value.transcriptionModel !== null) &&
    (!value.speech || (value.speechModel !== null && value.voice !== null))
  );
}

/**
 * The routes go through the full guard, so settings with an incomplete route are refused as a
 * whole.
 */
const hasSettingsFields = recordGuard<VoiceServerSettings>({
  address: textUpTo(VOICE_SERVER_LIMITS.address),
  hasApiKey: isBoolean,
  routes: isVoiceServerRoutes,
});

export function isVoiceServerSettings(value: unknown): value is VoiceServerSettings {
  // The record guard lets extra members pass, so the key needs a check of its own. It asks whether
  // the member exists, not what it holds: even an apiKey of null is refused.
  return hasSettingsFields(value) && !Object.hasOwn(value, 'apiKey');
}

/**
 * Leaves out ok, which isVoiceServerProbe has checked by the time this guard runs.
 */
const isProbeFault = recordGuard<Omit<Extract<VoiceServerProbe, { ok: false }>, 'ok'>>({
  field: anyOf(['address', 'apiKey']),
  message: textUpTo(VOICE_SERVER_LIMITS.message),
});
const isProbeOffer = recordGuard<Omit<Extract<VoiceServerProbe, { ok: true }>, 'ok'>>({
  models: recordGuard<Extract<VoiceServerProbe, { ok: true }>['models']>({
    transcription: isServerNames,
    speech: isServerNames,
    voices: isServerNames,
  }),
});

/**
 * The value of ok selects the guard, so it must be a boolean before anything else is read. A
 * record with models but without ok is refused.
 */
export function isVoiceServerProbe(value: unknown): value is VoiceServerProbe {
  if (!isDynamicRecord(value) || !isBoolean(value.ok)) return false;
  return value.ok ? isProbeOffer(value) : isProbeFault(value);
}
