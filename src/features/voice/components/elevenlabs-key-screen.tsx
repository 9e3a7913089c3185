/*
 * Takes a typed API key, has it tested and saved, and goes back once that has worked. The text
 * stays in local state until then; useChange runs the step and holds its error, while the leave
 * guard is tied to the same busy state. The route's "use" parameter tells which job the key is for
 * and is handed on to saveTestedKey. Below the field, the page lists the permissions that the key
 * needs and links to where keys are made.
 */
import { useLocalSearchParams } from 'expo-router';
import { useState } from 'react';
import { VOICE_API_KEY_MAX_LENGTH } from '#/contracts/hosts/voice-settings';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useText } from '#/i18n/text-bundle';
import { openOutside } from '#/platform/outside-address';
import { goBack } from '#/shared/lib/go-back';
import { firstOf } from '#/shared/lib/route-parameter';
import { useChange } from '#/shared/lib/use-change';
import { useLeaveGuard } from '#/shared/lib/use-discard-guard';
import { Field, LITERAL_TEXT } from '#/ui/blocks/field';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { GLYPHS } from '#/ui/icons/glyphs';
import { saveTestedKey } from '../model/save-tested-key';

/** Where the user enters the key of their own account of the cloud speech service. */
export function ElevenLabsKeyScreen() {
  const { t } = useText();
  const use = firstOf(useLocalSearchParams<{ use?: string }>().use);
  const [typed, setTyped] = useState('');
  const { run, isBusy, error, forgetError } = useChange();
  // What the test finds has to be seen.
  const leave = useLeaveGuard(isBusy);

  // A pasted key often brings spaces or a line end along, so the checks and the saving use the
  // trimmed text while the field keeps what was typed.
  const key = typed.trim();
  const canSave = key !== '' && key.length <= VOICE_API_KEY_MAX_LENGTH && !isBusy;
  const save = async () => {
    // The keyboard's done key calls save as well, so the conditions have to be checked here and
    // not only by the page's button. That also stops a second run while one is busy.
    if (!canSave) return;
    // Any value but "recognition", a missing one included, counts as "replies".
    const send = () => saveTestedKey(key, use === 'recognition' ? use : 'replies');
    // After a failure the page stays open with the typed key and the error under the field, so the
    // user can correct it.
    if (await run(send, { failed: 'mobile.settings.saveFailed' })) leave(goBack);
  };
  return (
    <SettingsPage
      title={t('mobile.settings.voice.elevenLabs.key')}
      form={{ isKnown: true, isChanged: key !== '', canSave, isBusy, error: null, save }}
      saveLabel={t('mobile.settings.voice.elevenLabs.saveKey')}
    >
      <Field
        {...LITERAL_TEXT}
        label={t('mobile.settings.voice.elevenLabs.key')}
        placeholder={t('mobile.settings.voice.elevenLabs.keyPlaceholder')}
        hint={t(`mobile.settings.voice.elevenLabs.${isBusy ? 'testing' : 'keyHint'}`)}
        error={error ?? undefined}
        value={typed}
        secureTextEntry
        maxLength={VOICE_API_KEY_MAX_LENGTH}
        returnKeyType="done"
        onChangeText={(next) => {
          // The error was about the former text and would be misleading beside a changed key.
          forgetError();
          setTyped(next);
        }}
        onSubmit={save}
      />
      <PermissionsSection />
      <ToolsSection footer={t('mobile.settings.voice.elevenLabs.footer')}>
        <LinkRow
          glyph={GLYPHS.key}
          title={t('mobile.settings.voice.elevenLabs.getKey')}
          // Where no browser opens, the user finds the page without us.
          onPress={() => void openOutside(VOSEL_BRAND.elevenLabs.keysPage).catch(() => {})}
        />
      </ToolsSection>
    </SettingsPage>
  );
}

/**
 * Each name is also part of two text keys, one as it is and one with "Hint" after it, so a new
 * entry needs both texts. "as const" lets the compiler check those keys.
 */
const PERMISSIONS = ['permissionSpeech', 'permissionVoices', 'permissionTranscription'] as const;

/** What the user has to allow the key over there. */
function PermissionsSection() {
  const { t } = useText();
  return (
    <ToolsSection
      title={t('mobile.settings.voice.elevenLabs.permissionsTitle')}
      footer={t('mobile.settings.voice.elevenLabs.permissionsFooter')}
    >
      {PERMISSIONS.map((permission) => (
        <Row
          key={permission}
          title={t(`mobile.settings.voice.elevenLabs.${permission}`)}
          subtitle={t(`mobile.settings.voice.elevenLabs.${permission}Hint`)}
          wrap
        />
      ))}
    </ToolsSection>
  );
}
