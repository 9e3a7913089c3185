import { useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { shortLabel } from '#/ui/blocks/short-label';
import { useLargeText } from '#/ui/primitives/large-text';
import type { SpeechEngine } from '../model/voice-settings';

/** Leads to the voices of an engine. */
export function VoiceRow({ engine, voice }: { engine: SpeechEngine; voice: string }) {
  const { t } = useText();
  // Large text leaves it no room beside the title.
  const isBelow = useLargeText();
  return (
    <LinkRow
      title={t('mobile.settings.voice.voice')}
      subtitle={isBelow ? voice : undefined}
      meta={isBelow ? undefined : shortLabel(voice)}
      href={{ pathname: '/settings/voice-choice', params: { engine } }}
    />
  );
}

export type ListenRowProps = { enabled: boolean; playing: boolean; onPress: () => void };

/** Plays a sample of the chosen voice. */
export function ListenRow({ enabled, playing, onPress }: ListenRowProps) {
  const { t } = useText();
  return (
    <Row
      title={t(`mobile.settings.voice.${playing ? 'stop' : 'listen'}`)}
      wrap
      disabled={!enabled}
      onPress={onPress}
    />
  );
}
