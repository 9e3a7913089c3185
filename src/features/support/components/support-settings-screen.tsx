/*
 * Shows the support page: links that open outside the app, actions on the support log, and its
 * latest entries. The screen subscribes to the log once and hands the entries down, so the count
 * and the list come from the same reading. The help and log sections each keep their own error and
 * show it in place. Saving and clearing are left to the model functions.
 */
import { useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import {
  formatSupportLogEntry,
  type SupportLogEntry,
  type SupportLogLevel,
  supportLog,
} from '#/base/support-log';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { useChange } from '#/shared/lib/use-change';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Text } from '#/ui/primitives/text';
import type { ColorToken } from '#/ui/tokens';
import { SPACE } from '#/ui/tokens';
import { clearSupportLog } from '../model/support-log-capture';
import { shareSupportLog } from '../model/support-log-export';
import { useOutsidePage } from '../model/use-outside-page';

/** The ways to the makers, and the log that tells them what went wrong. */
export function SupportSettingsScreen() {
  const { t } = useText();
  // React compares snapshots by identity, so entries must return the same array until the log
  // changes. Both functions are passed without their object and must work without it.
  const entries = useSyncExternalStore(supportLog.subscribe, supportLog.entries);
  return (
    <SettingsPage title={t('mobile.app.route.support')}>
      <HelpSection />
      <LogSection count={entries.length} />
      <ToolsSection
        title={t('mobile.settings.support.recent')}
        footer={t('mobile.settings.support.recentFooter')}
      >
        <RecentEntries entries={entries} />
      </ToolsSection>
    </SettingsPage>
  );
}

function HelpSection() {
  const { t } = useText();
  // The hook gives the opener together with its error, which both rows share.
  const { open, error } = useOutsidePage();
  const { supportPage, socialAccount } = VOSEL_BRAND;
  return (
    <ToolsSection
      title={t('mobile.settings.support.help')}
      footer={t('mobile.settings.support.helpFooter')}
      error={error}
    >
      <Row
        leading={<IconTile glyph={GLYPHS.xmarkCircle} />}
        title={t('mobile.settings.support.issues')}
        wrap
        chevron
        onPress={() => open(supportPage)}
      />
      <Row
        leading={<IconTile glyph={GLYPHS.message2} />}
        title={t('mobile.settings.support.message')}
        subtitle={socialAccount.handle}
        wrap
        chevron
        onPress={() => open(socialAccount.page)}
      />
    </ToolsSection>
  );
}

function LogSection({ count }: { count: number }) {
  const { t } = useText();
  const { run, isBusy, error } = useChange();
  // The log is cleared only after a yes; any other answer leaves it as it is.
  const clear = async () => {
    const question = {
      title: t('mobile.settings.support.clearTitle'),
      body: t('mobile.settings.support.clearBody'),
      yes: t('mobile.settings.support.clear'),
    };
    if (await askFirst(question)) clearSupportLog();
  };
  // The save row is disabled while a save is running, so a second tap cannot start another export.
  // Clearing is disabled when the count is zero, as there is nothing to remove.
  return (
    <ToolsSection
      title={t('mobile.settings.support.log')}
      footer={t('mobile.settings.support.logFooter')}
      error={error ?? undefined}
    >
      <Row
        leading={<IconTile glyph={GLYPHS.download} />}
        title={t('mobile.settings.support.save')}
        subtitle={t('mobile.settings.support.events', { count })}
        wrap
        disabled={isBusy}
        onPress={() =>
          run(shareSupportLog, {
            failed: 'mobile.settings.support.saveFailed',
            isFelt: () => false,
          })
        }
      />
      <DestructiveRow
        title={t('mobile.settings.support.clear')}
        wrap
        disabled={count === 0}
        onPress={clear}
      />
    </ToolsSection>
  );
}

/**
 * Limits the list on screen alone; the number shown beside the save row counts all entries.
 */
const SHOWN_ENTRIES = 100;

/**
 * Typed as a full record, so a new log level does not compile until it has a tone.
 */
const TONES: Record<SupportLogLevel, ColorToken> = { info: 'text2', warn: 'warn', error: 'bad' };

/**
 * The height limit makes the entries scroll within their own box instead of stretching the page.
 */
const styles = StyleSheet.create({
  recent: { maxHeight: 320 },
  entries: { padding: SPACE.l, gap: SPACE.s },
});

/** The newest first. */
function RecentEntries({ entries }: { entries: readonly SupportLogEntry[] }) {
  const { t } = useText();
  // Entries are held oldest first, so the slice takes the end of the list: of 250 entries, the
  // last 100. The slice is also a copy, which matters because reverse works in place and would
  // otherwise turn the log's own array around.
  return (
    <ScrollView nestedScrollEnabled style={styles.recent} contentContainerStyle={styles.entries}>
      {entries.length === 0 && (
        <Text variant="caption" tone="text2">
          {t('mobile.settings.support.empty')}
        </Text>
      )}
      {entries
        .slice(-SHOWN_ENTRIES)
        .reverse()
        .map((entry) => (
          <Text key={entry.id} variant="meta" mono selectable tone={TONES[entry.level]}>
            {formatSupportLogEntry(entry)}
          </Text>
        ))}
    </ScrollView>
  );
}
