import { Children, isValidElement, type ReactNode } from 'react';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { useHasNetwork } from '#/shared/lib/use-has-network';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { Note } from '#/ui/blocks/cards';
import { LoadFailedNote } from '#/ui/blocks/load-failed-note';
import { SaveAction } from '#/ui/blocks/save-action';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState, ErrorState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { Fieldset } from '#/ui/primitives/fieldset';
import {
  canChange,
  canReadAgain,
  type Obstacle,
  type PageContent,
  type PageTexts,
  pageState,
} from '../model/page-state';
import { useReason } from '../model/use-reason';

/** A change in place, as `useChange` and `useSetting` make it: the page shows its sentence. */
type PageChange = { isBusy: boolean; error: string | null };

/** What `useEditor` gives: the page has the save action too. */
type PageEditor = PageChange & {
  isKnown: boolean;
  isChanged: boolean;
  canSave: boolean;
  save: () => unknown;
};

export type SettingsPageProps = {
  title: string;
  subtitle?: string;
  /** Why the page can't be used now, as `useObstacle` tells. */
  obstacle?: Obstacle | null;
  /** In place of the general sentences. */
  texts?: PageTexts;
  /** What the read has failed with. It is told in place of `failed`, if it says something to people. */
  cause?: unknown;
  onRetry?: () => unknown;
  /** For a pull on the page. The mark turns until the promise has settled. */
  onRefresh?: () => Promise<unknown>;
  form?: PageChange | PageEditor;
  /** People type here, although nothing is saved by the header. Who writes in a tunnel goes on. */
  hasFields?: boolean;
  /** "Save" without one. */
  saveLabel?: string;
  /** At the end of the header, before the save action. */
  right?: ReactNode;
  /** Stands still below the page. */
  footer?: ReactNode;
  /** False for a page that scrolls by itself. */
  scroll?: boolean;
  onBack?: () => void;
  /** The content is the last that was known, and stays when its record goes. */
  keepsContent?: boolean;
  /** The content itself says that the server is away. */
  hideOfflineNote?: boolean;
  /** All in here counts as content: leave it out as long as there is nothing to show. */
  children?: ReactNode;
};

/**
 * The frame of every page that shows or changes what a server holds. It tells why the page can't be used
 * now, keeps what the user has typed, and switches off what could not reach the server: fields, switches
 * and pickers by themselves, buttons and other rows with `disabled={!canChange(obstacle)}`.
 *
 * ```tsx
 * export function TimeZoneScreen() {
 *   const { t } = useText();
 *   const { serverId, server } = useSettingsServer();
 *   const { canManageServerTimezone: allowed } = useServerChecks(serverId, 'canManageServerTimezone');
 *   const zone = useQuery({ …, enabled: allowed });
 *   const obstacle = useObstacle(serverId, { allowed, data: readState(zone) });
 *   const setting = useSetting(zone.data, saveZone, { failed: 'mobile.server.settings.timezoneSaveFailed' });
 *   const { value, set, isBusy } = setting;
 *   return (
 *     <SettingsPage
 *       title={t('mobile.server.settings.timezone')}
 *       subtitle={server?.name}
 *       obstacle={obstacle}
 *       texts={{ refused: adminRefusal(server?.role, 'mobile.agent.host.unsupported') }}
 *       onRefresh={zone.refetch}
 *       form={setting}
 *     >
 *       {value && <PickerRow … disabled={isBusy} onChange={(timezone) => set({ timezone })} />}
 *     </SettingsPage>
 *   );
 * }
 * ```
 *
 * A form gives what `useEditor` gives, told by `available: canChange(obstacle)` whether it can be saved.
 */
export function SettingsPage({
  title,
  subtitle,
  obstacle = null,
  texts = {},
  cause,
  onRetry,
  onRefresh,
  form,
  hasFields = false,
  saveLabel,
  right,
  footer,
  scroll,
  onBack = goBack,
  keepsContent = false,
  hideOfflineNote = false,
  children,
}: SettingsPageProps) {
  const { errorMessage } = useText();
  const hasNetwork = useHasNetwork();
  const isAway = obstacle === 'away';
  const { refreshing, refresh } = useRefreshing(
    async () => canReadAgain(obstacle) && onRefresh?.(),
  );
  const editor = form && 'isChanged' in form ? form : null;
  const { instead, above } = pageState(obstacle, contentOf(children, editor, keepsContent));
  const isOpen = canChange(obstacle);
  const failed = useReason()('failed', texts);
  const failure = hasNetwork ? errorMessage(cause, failed) : failed;
  const retry = onRetry ?? onRefresh;
  const { refresh: tryAgain } = useRefreshing(async () => retry?.());
  // What was typed before stays within reach.
  const isReadOnly = obstacle === 'refused' && editor?.isChanged === false;
  const reason = obstacle === null || obstacle === 'loading' ? null : obstacle;

  const actions = !instead && (
    <>
      {right}
      {editor && (
        <SaveAction
          isChanged={editor.isChanged}
          canSave={editor.canSave && isOpen}
          isBusy={editor.isBusy}
          label={saveLabel}
          onSave={editor.save}
        />
      )}
    </>
  );
  return (
    <Screen
      hasFields={hasFields || editor !== null}
      scroll={scroll}
      refreshing={refreshing && !isAway}
      onRefresh={onRefresh && refresh}
      footer={!instead && footer}
      header={
        <>
          <Header title={title} subtitle={subtitle} back onBack={onBack} right={actions} />
          {/* In sight also from the far end of the page. */}
          {reason && above === 'reason' && !(hideOfflineNote && isAway) && (
            <ReasonNote obstacle={reason} texts={texts} isForm={editor !== null} />
          )}
          {isOpen && !instead && form?.error ? <Note tone="bad">{form.error}</Note> : null}
        </>
      }
    >
      {instead === 'placeholders' && <Skeleton rows={5} />}
      {instead === 'failure' && <ErrorState message={failure} onRetry={retry && tryAgain} />}
      {reason && instead === 'reason' && (
        <Reason title={title} obstacle={reason} texts={texts} onBack={onBack} />
      )}
      {above === 'failure' && <LoadFailedNote text={failure} onRetry={retry} />}
      {!instead && (
        <Fieldset disabled={editor ? editor.isBusy || isReadOnly : !isOpen && !hasFields}>
          {children}
        </Fieldset>
      )}
    </Screen>
  );
}

function contentOf(children: ReactNode, editor: PageEditor | null, isKept: boolean): PageContent {
  if (!Children.toArray(children).some(isValidElement)) return 'nothing';
  if (!editor) return isKept ? 'kept list' : 'list';
  if (editor.isChanged || editor.isBusy) return 'kept form';
  if (!editor.isKnown) return 'nothing';
  return isKept ? 'kept form' : 'form';
}

type Leave = { onBack: () => void };
type ReasonProps = { obstacle: Exclude<Obstacle, 'loading'>; texts: PageTexts };

const REASON_GLYPHS = {
  left: GLYPHS.xmarkCircle,
  away: GLYPHS.monitor,
  refused: GLYPHS.lock,
  failed: GLYPHS.warning,
  gone: GLYPHS.xmarkCircle,
} as const satisfies Record<ReasonProps['obstacle'], IconGlyph>;

/** In place of the content. */
function Reason({ title, obstacle, texts, onBack }: ReasonProps & Leave & { title: string }) {
  const { t } = useText();
  const reason = useReason()(obstacle, texts);
  const glyph = REASON_GLYPHS[obstacle];
  if (obstacle === 'refused') return <EmptyState glyph={glyph} title={title} body={reason} />;
  if (obstacle !== 'gone') return <EmptyState glyph={glyph} title={reason} />;
  return <EmptyState glyph={glyph} title={reason} action={t('common.back')} onAction={onBack} />;
}

/** Above the content. */
function ReasonNote({ obstacle, texts, isForm }: ReasonProps & { isForm: boolean }) {
  return <Note tone="warn">{useReason()(obstacle, texts, isForm ? 'form' : 'list')}</Note>;
}
