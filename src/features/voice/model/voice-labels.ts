import type { SpeechVoice } from '#/contracts/hosts/voice-settings';
import type { Format } from '#/i18n/formats';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { Translate } from '#/source-texts/translate';
import type { ModelDownloadState } from './model-download';

/** "F3" is the third of the female voices. */
export function supertonicVoiceLabel(voice: SpeechVoice, t: Translate<MobileKey>): string {
  const kind = voice.startsWith('F') ? 'female' : 'male';
  return t(`mobile.settings.voice.supertonic.${kind}`, { number: voice.slice(1) });
}

/** Null unless the last download has failed. */
export function downloadFailure({ phase, failure }: ModelDownloadState): MobileKey | null {
  if (phase !== 'error') return null;
  return `mobile.settings.voice.supertonic.${failure === 'verify' ? 'verify' : 'download'}Failed`;
}

/** How a download goes, or how it has failed. Null when there is nothing to tell of it. */
export function downloadStatus(
  state: ModelDownloadState,
  t: Translate<MobileKey>,
  percent: Format['percent'],
): string | null {
  if (state.phase === 'downloading') {
    return t('mobile.settings.voice.supertonic.downloading', { percent: percent(state.progress) });
  }
  const failure = downloadFailure(state);
  return failure && t(failure);
}
