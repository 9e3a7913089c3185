/*
 * Draws a section of voice rows: pressing a row saves that voice, and pressing its trailing button
 * starts or stops a sample. The parent passes in the options and the saved id, so a new choice
 * shows as selected once the parent hands back a new chosenId. Errors of the save and of the
 * preview share the section's one error slot.
 */
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { lastError } from '#/shared/lib/last-error';
import { useStoredChoice } from '#/shared/lib/use-stored-choice';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ControlRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { ReplyVoiceChoice } from '../model/reply-voices';
import { useVoicePreview } from '../model/use-voice-preview';
import { saveVoiceSettings } from '../model/voice-settings';

export type VoiceOption = {
  /**
   * Serves as React key, as the name of the running preview and as the value compared with
   * chosenId, so it must be unique within a list.
   */
  id: string;
  title: string;
  description?: string | null;
  voice: ReplyVoiceChoice;
};

export type VoiceChoiceListProps = {
  options: readonly VoiceOption[];
  chosenId?: string;
  /** The voices can speak now. */
  isPlayable: boolean;
  footer?: string;
};

/** Voices to choose from. Each can be heard before. */
export function VoiceChoiceList({ options, chosenId, isPlayable, footer }: VoiceChoiceListProps) {
  const { t } = useText();
  const preview = useVoicePreview();
  const choice = useStoredChoice();

  // A press on the row already chosen ends at the first line, with neither haptics nor a save.
  // While chosenId is undefined no row matches, so a press on any row saves.
  const choose = ({ id, voice }: VoiceOption) => {
    if (id === chosenId) return;
    haptics.selection();
    // The engine stays as it is.
    const { engine: _, ...chosen } = voice;
    void choice.store(() => saveVoiceSettings(chosen));
  };
  return (
    <ToolsSection error={lastError(choice, preview) ?? undefined} footer={footer}>
      {options.map((option) => {
        const { id, title, description, voice } = option;
        const isPlaying = preview.playing === id;
        return (
          <ControlRow
            key={id}
            title={title}
            subtitle={description ?? undefined}
            selected={id === chosenId}
            onPress={() => choose(option)}
            trailing={
              <IconButton
                glyph={isPlaying ? GLYPHS.pause : GLYPHS.play}
                label={t(`mobile.settings.voice.${isPlaying ? 'stopVoice' : 'playVoice'}`, {
                  name: title,
                })}
                variant="plain"
                disabled={!isPlayable}
                onPress={() => preview.toggle(id, voice)}
              />
            }
          />
        );
      })}
    </ToolsSection>
  );
}
