import { Children, isValidElement, type ReactNode } from 'react';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { EmptyState, ErrorState, Header, Note, Screen, Skeleton } from '#/ui';
import { LoadFailedNote } from '#/ui/blocks/load-failed-note';
import { SaveAction } from '#/ui/blocks/save-action';
import { Fieldset } from '#/ui/primitives/fieldset';
import {
  canChange,
  type Obstacle,
  type ObstacleTexts,
  type PageContent,
  pageState,
} from '../model/page-state';

/** A change in place, as `useChange` and `useSetting` make it: the page shows its sentence. */
type PageChange = { isBusy: boolean; error: string | null };

/** What `useEditor` gives: the page has the save action too. */
type PageEditor = PageChange & { isChanged: boolean; canSave: boolean; save: () => unknown };

export type SettingsPageProps = {
  title: string;
  subtitle?: string;
  /** Why the page can't be used now, as `useObstacle` tells. */
  obstacle?: Obstacle | null;
  /** In place of the general sentences. */
  texts?: ObstacleTexts;
  onRetry?: () => unknown;
  /** For a pull on the page. The mark turns until the promise has settled. */
  onRefresh?: () => Promise<unknown>;
  form?: PageChange | PageEditor;
  /** "Save" without one. */
  saveLabel?: string;
  /** At the end of the header, before the save action. */
  right?: ReactNode;
  /** Stands still below the page. */
  footer?: ReactNode;
  /** False for a page that scrolls by itself. */
  scroll?: boolean;
  onBack?: () => void;
  /** All in here counts as content: leave it out as long as there is nothing to show. */
  children?: ReactNode;
};

/**
 * The frame of every page that shows or changes what a server holds. It says why the page can't be used
 * now, and keeps what the user has typed.
 *
 *     <SettingsPage {...{ title, subtitle: server?.name, obstacle, texts: TEXTS, onRetry: refetch, form }}>
 *       {settings && <ToolsSection>…</ToolsSection>}
 *     </SettingsPage>
 */
export function SettingsPage({
  title,
  subtitle,
  obstacle = null,
  texts,
  onRetry,
  onRefresh,
  form,
  saveLabel,
  right,
  footer,
  scroll,
  onBack,
  children,
}: SettingsPageProps) {
  const { refreshing, refresh } = useRefreshing(async () => onRefresh?.());
  const editor = form && 'isChanged' in form ? form : null;
  const content = contentOf(children, editor);
  const { instead, above } = pageState(obstacle, content);
  const isOpen = canChange(obstacle);
  const retry = onRetry ?? (onRefresh && refresh);
  const error = above === 'reason' || instead ? null : form?.error;
  return (
    <Screen
      hasFields={editor !== null}
      scroll={scroll}
      refreshing={refreshing}
      onRefresh={onRefresh && refresh}
      footer={instead ? null : footer}
      header={
        <>
          <Header
            title={title}
            subtitle={subtitle}
            back
            onBack={onBack}
            right={
              instead ? null : (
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
              )
            }
          />
          {above === 'reason' && <ReasonNote obstacle={obstacle} texts={texts} />}
          {error ? <Note tone="bad">{error}</Note> : null}
        </>
      }
    >
      {above === 'failure' && <FailedNote texts={texts} onRetry={retry} />}
      {instead === 'placeholders' && <Skeleton rows={5} />}
      {instead === 'reason' && <Reason obstacle={obstacle} texts={texts} />}
      {instead === 'failure' && <Failure texts={texts} onRetry={retry} />}
      {!instead && <Fieldset disabled={editor ? editor.isBusy : !isOpen}>{children}</Fieldset>}
    </Screen>
  );
}

function contentOf(children: ReactNode, editor: PageEditor | null): PageContent {
  if (!Children.toArray(children).some(isValidElement)) return 'nothing';
  if (!editor) return 'list';
  return editor.isChanged || editor.isBusy ? 'unsaved form' : 'form';
}

const GENERAL_TEXTS = {
  left: 'mobile.server.unavailable',
  away: 'mobile.computerTools.offline',
  refused: 'mobile.server.providers.unavailable',
  failed: 'mobile.server.providers.loadFailed',
  gone: 'mobile.server.unavailable',
} as const satisfies Required<ObstacleTexts>;

type ReasonProps = { obstacle: Obstacle | null; texts: ObstacleTexts | undefined };

const reasonKey = ({ obstacle, texts }: ReasonProps): MobileKey | null =>
  obstacle && obstacle !== 'loading' ? (texts?.[obstacle] ?? GENERAL_TEXTS[obstacle]) : null;

function Reason(props: ReasonProps) {
  const { t } = useText();
  const key = reasonKey(props);
  return key && <EmptyState title={t(key)} />;
}

function ReasonNote(props: ReasonProps) {
  const { t } = useText();
  const key = reasonKey(props);
  return key && <Note tone="warn">{t(key)}</Note>;
}

type FailureProps = { texts: ObstacleTexts | undefined; onRetry: (() => unknown) | undefined };

function Failure({ texts, onRetry }: FailureProps) {
  const { t } = useText();
  return <ErrorState message={t(texts?.failed ?? GENERAL_TEXTS.failed)} onRetry={onRetry} />;
}

function FailedNote({ texts, onRetry }: FailureProps) {
  const { t } = useText();
  const text = t(texts?.failed ?? GENERAL_TEXTS.failed);
  return onRetry ? (
    <LoadFailedNote text={text} onRetry={onRetry} />
  ) : (
    <Note tone="bad">{text}</Note>
  );
}
