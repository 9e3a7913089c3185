import { useText } from '#/i18n/text-bundle';
import type { ModelDownload } from './model-download';
import { downloadStatus } from './voice-labels';

/** What a row says of a model: one of its own texts, or how the download goes. */
export function useModelStatus(
  model: ModelDownload,
  texts: { ready: string; missing: string },
): string {
  const { t, format } = useText();
  const state = model.useModel();
  if (state.phase === 'ready') return texts.ready;
  if (!model.canDownload) return t('mobile.settings.voice.recognition.parakeetUnsupported');
  return downloadStatus(state, t, format.percent) ?? texts.missing;
}
