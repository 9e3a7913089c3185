/*
 * Shows the two steps to take in the other agent app: get the skill, then send the prompt that
 * makes the archive. The source decides the first step: for Grok Bot a file whose address can be
 * opened or copied, for Hermes a command to copy. The copy rows share one `useCopy` state in
 * `ExportSteps`, while a failure to open the address stays in `GrokSkill`.
 */
import { type ReactNode, useState } from 'react';
import {
  type AgentImportSkillSource,
  GROK_BOT_EXPORT_URL,
  HERMES_SKILL_COMMAND,
} from '#/contracts/marketplace/agent-import';
import { useText } from '#/i18n/text-bundle';
import { systemBrowser } from '#/platform/system-browser';
import { haptics } from '#/shared/lib/haptics';
import { useCopy } from '#/shared/lib/use-copy';
import { Chip } from '#/ui/blocks/controls';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { HStack } from '#/ui/primitives/box';
import { useLargeText } from '#/ui/primitives/large-text';
import { EXPORT_PROMPTS } from '../model/import-sources';

/** What the user does in the other app until it gives them the archive. */
export function ExportSteps({ source }: { source: AgentImportSkillSource }) {
  const { t } = useText();
  const { copied, copy } = useCopy();
  // Makes the props that tie a row to the shared copy state. A row counts as copied when its own
  // text equals the copied one, so copying the prompt takes the mark off the address row.
  const copying = (text: string) => ({
    text,
    isCopied: copied === text,
    onCopy: () => copy(text),
  });
  const isGrok = source === 'grok-bot';
  return (
    <>
      {isGrok ? (
        <GrokSkill>
          <CopyRow
            {...copying(GROK_BOT_EXPORT_URL)}
            title={t('mobile.server.import.copyHelperLink')}
            glyph={GLYPHS.clipboard}
          />
        </GrokSkill>
      ) : (
        <ToolsSection
          title={t('mobile.server.import.hermesStep1')}
          footer={t('mobile.server.import.commandNote')}
        >
          <CopyRow {...copying(HERMES_SKILL_COMMAND)} glyph={GLYPHS.clipboard} />
        </ToolsSection>
      )}
      <ToolsSection
        title={t('mobile.server.import.step2')}
        footer={t(`mobile.server.import.${isGrok ? 'grokMessageNote' : 'hermesMessageNote'}`)}
      >
        <CopyRow {...copying(EXPORT_PROMPTS[source])} glyph={GLYPHS.messageText} />
      </ToolsSection>
    </>
  );
}

/** Grok Bot takes the skill as a file, which the user opens or names by its address. */
function GrokSkill({ children }: { children: ReactNode }) {
  const { t } = useText();
  const [hasNotOpened, setNotOpened] = useState(false);
  // Clears the old error before each try, so that a second tap doesn't run under the message of
  // the first. Failure is known only from the rejected promise, hence the `await` inside the
  // `try`.
  const open = async () => {
    setNotOpened(false);
    try {
      await systemBrowser.open(GROK_BOT_EXPORT_URL);
    } catch {
      haptics.notification('error');
      setNotOpened(true);
    }
  };
  // The copy row comes in as `children` and stands in the same section as the link, so the address
  // is still at hand when opening it fails.
  return (
    <ToolsSection
      title={t('mobile.server.import.grokHelperStep')}
      footer={t('mobile.server.import.grokManualSetup')}
      error={hasNotOpened ? t('mobile.server.import.openHelperFailed') : undefined}
    >
      <LinkRow
        glyph={GLYPHS.link}
        title={t('mobile.server.import.grokHelperFile')}
        subtitle={GROK_BOT_EXPORT_URL}
        onPress={open}
      />
      {children}
    </ToolsSection>
  );
}

type CopyRowProps = {
  text: string;
  /** In place of the text itself. */
  title?: string;
  glyph: IconGlyph;
  isCopied: boolean;
  onCopy: () => void;
};

/**
 * Without a `title` the row shows the text that it copies, as the Hermes command does. The
 * accessibility label names the text either way. The chip has no press handler of its own: the row
 * does the copying.
 */
function CopyRow({ text, title = text, glyph, isCopied, onCopy }: CopyRowProps) {
  const { t } = useText();
  const chip = (
    <Chip
      tone={isCopied ? 'ok' : 'pri'}
      label={t(`mobile.server.import.${isCopied ? 'copied' : 'copy'}`)}
    />
  );
  // Large text needs the whole width, or the address in it falls to pieces.
  const isBelow = useLargeText();
  // The chip goes to one of two places: under the title with large text, at the end of the row
  // otherwise. The other place gets `false`.
  return (
    <Row
      title={title}
      wrap
      leading={<IconTile glyph={glyph} />}
      subtitle={isBelow && <HStack pt="xs">{chip}</HStack>}
      trailing={!isBelow && chip}
      accessibilityLabel={t('mobile.server.import.copyLabel', { text })}
      onPress={onCopy}
    />
  );
}
