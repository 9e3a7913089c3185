/*
 * Shows a server's spending and lets its cap be edited in one form. The admin settings hook
 * supplies the snapshot, the obstacle and the saving part; the editor hook turns the snapshot into
 * a draft of typed texts and back into settings. The summary parts read the saved record, while
 * the limit fields read the draft, so typing does not alter the figures above. Nothing but the
 * page frame is drawn until there is a record.
 */
import {
  SPEND_CAP_CAPABILITY,
  type SpendCapSettings,
  type SpendCapSnapshot,
} from '#/contracts/team-protocol/features/hosts/spend-cap-v1';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { type AdminSettings, useAdminSettings } from '#/features/pages/model/use-admin-settings';
import { readSpendCap, updateSpendCap } from '#/features/workspace/api/host-plan-settings';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { type Editor, useEditor } from '#/shared/lib/use-editor';
import { Field } from '#/ui/blocks/field';
import { Footnote, Row } from '#/ui/blocks/list';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import {
  centsOf,
  DEFAULT_WARN_PERCENT,
  percentOf,
  type SpendCapDraft,
  spendCapDraft,
  spendCapSettings,
} from '../model/spend-cap-form';
import { spendCapQueryKey } from '../model/spend-cap-query-key';
import { AgentSpend, SpendNotes, SpendSummary } from './spend-cap-summary';

/** What the agents of the active server have spent this month, and what they may spend. */
export function SpendCapScreen() {
  const serverId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  // The key makes React build a new editor when the active server changes, so a draft typed for
  // one server cannot carry over to another.
  return <SpendCapEditor key={serverId} serverId={serverId} />;
}

/**
 * Stands outside the component, so each render passes the same object.
 */
const SPEND_CAP: AdminSettings<SpendCapSettings, SpendCapSnapshot> = {
  capability: SPEND_CAP_CAPABILITY,
  queryKey: spendCapQueryKey,
  read: readSpendCap,
  update: updateSpendCap,
};

function SpendCapEditor({ serverId }: { serverId: string }) {
  const { t, format } = useText();
  const { server, isAdmin, query, obstacle, saving } = useAdminSettings(serverId, SPEND_CAP);
  // The draft holds texts and the record holds numbers. Comparing goes by the settings a draft
  // stands for; a draft that gives none, such as one with a cap switched on but no amount, is
  // compared as typed.
  const form = useEditor({
    record: query.data,
    draftOf: (settings) => spendCapDraft(settings, format),
    inputOf: spendCapSettings,
    // "12,5" is the same cap as "12.50".
    compared: (draft) => spendCapSettings(draft) ?? draft,
    available: canChange(obstacle),
    ...saving,
    failed: 'mobile.appPage.spendCap.saveFailed',
  });
  return (
    <SettingsPage
      title={t('mobile.appPage.spendCap.title')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.appPage.offline',
        refused: isAdmin
          ? 'mobile.appPage.spendCap.unsupported'
          : 'mobile.appPage.spendCap.memberOnly',
        failed: 'mobile.appPage.spendCap.loadFailed',
      }}
      cause={query.error}
      onRefresh={query.refetch}
      form={form}
    >
      {form.record && (
        <>
          <SpendSummary snapshot={form.record} />
          <SpendNotes snapshot={form.record} />
          <AgentSpend snapshot={form.record} />
          <NotCounted names={form.record.notCounted} />
          <Footnote>{t('mobile.appPage.spendCap.estimated')}</Footnote>
          <LimitFields form={form} held={form.record} />
        </>
      )}
    </SettingsPage>
  );
}

function NotCounted({ names }: { names: readonly string[] }) {
  const { t } = useText();
  // Without this, an empty list would leave a section title with nothing under it.
  if (names.length === 0) return null;
  return (
    <ToolsSection title={t('mobile.appPage.spendCap.notCountedTitle')}>
      {names.map((name) => (
        <Row key={name} title={name} meta={t('mobile.appPage.spendCap.notCounted')} />
      ))}
    </ToolsSection>
  );
}

type LimitFieldsProps = { form: Editor<SpendCapSnapshot, SpendCapDraft>; held: SpendCapSnapshot };

/**
 * Every edit of the cap passes both its parts, the switch and the amount. Switching the cap off
 * therefore hides the amount field but keeps its text for when it is switched on again.
 */
function LimitFields({ form: { draft, edit }, held }: LimitFieldsProps) {
  const { t, format } = useText();
  const { cap, warn, hardStop } = draft;
  const { isOn, amount } = cap;
  // An empty field shows no error, though a cap without an amount still yields no settings.
  // "12.505" is marked wrong, as it has three decimals.
  const isAmountWrong = amount.trim() !== '' && centsOf(amount) === null;
  // The held value is accepted as it stands, even if it could not be typed anew. With 100 held,
  // "100" shows no error, although percentOf gives null for it.
  const isWarnWrong =
    warn.trim() !== '' && warn !== String(held.warnAtPercent) && percentOf(warn) === null;
  // The warning field takes two characters, or as many as it already holds. A held "100" thus fits
  // whole with a limit of 3; once shortened to "10", the limit is 2 and three digits can no longer
  // be typed.
  return (
    <>
      <ToolsSection title={t('mobile.appPage.spendCap.limit')}>
        <ToggleRow
          title={t('mobile.appPage.spendCap.capEnabled')}
          value={isOn}
          onChange={(on) => edit({ cap: { isOn: on, amount } })}
        />
        <ToggleRow
          title={t('mobile.appPage.spendCap.hardStop')}
          subtitle={t('mobile.appPage.spendCap.hardStopHint')}
          value={hardStop}
          disabled={!isOn}
          onChange={(on) => edit({ hardStop: on })}
        />
      </ToolsSection>
      {isOn && (
        <Field
          label={t('mobile.appPage.spendCap.capAmount')}
          placeholder={t('mobile.appPage.spendCap.capPlaceholder')}
          keyboardType="decimal-pad"
          value={amount}
          error={isAmountWrong ? t('mobile.appPage.spendCap.capInvalid') : undefined}
          onChangeText={(text) => edit({ cap: { isOn, amount: text } })}
        />
      )}
      <Field
        label={t('mobile.appPage.spendCap.warnAt')}
        keyboardType="number-pad"
        maxLength={Math.max(2, warn.length)}
        value={warn}
        error={isWarnWrong ? t('mobile.appPage.spendCap.warnInvalid') : undefined}
        hint={t('mobile.appPage.spendCap.warnHint', {
          percent: format.number(DEFAULT_WARN_PERCENT),
        })}
        onChangeText={(text) => edit({ warn: text })}
      />
    </>
  );
}
