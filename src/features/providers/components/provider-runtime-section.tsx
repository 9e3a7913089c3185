/*
 * Draws the one row that acts on a provider's program: download, cancel, retry, update or look for
 * updates. controlOf picks an entry of CONTROLS from the state of the row, and that entry supplies
 * the title, the tone and the request. A press sends the request through the page's act and passes
 * the returned snapshot to applyRuntimes. For all but the check, a lost answer is settled by
 * comparing the program before and after.
 */
import { useState } from 'react';
import type { ProviderRuntimeSnapshot } from '#/contracts/providers/provider-runtimes';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import type { IconTileTone } from '#/ui/blocks/states';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { UPDATE_CHECK } from '../model/provider-queries';
import { hasProgramMoved, type ProviderRow, providerRuntimeBusy } from '../model/provider-rows';
import type { useProviderPage } from '../model/use-provider-page';

type Control = {
  title: MobileKey;
  tone?: IconTileTone;
  /**
   * Each control answers with a snapshot, so the result is applied in the same way whichever one
   * was pressed.
   */
  send: (admin: ProviderAdmin, provider: string) => Promise<ProviderRuntimeSnapshot>;
};

/**
 * A first download, a retry and an update are the same request; they differ only in title and
 * tone.
 */
const download: Control['send'] = (admin, provider) => admin.download(provider);

/**
 * The names stay literal types here, so controlOf can only return one that has an entry.
 */
const CONTROLS = {
  cancel: {
    title: 'mobile.server.providers.cancelDownload',
    tone: 'bad',
    send: (admin, provider) => admin.cancelDownload(provider),
  },
  update: { title: 'mobile.server.providers.update', tone: 'warn', send: download },
  retry: { title: 'mobile.server.providers.retry', send: download },
  check: {
    title: 'mobile.server.providers.checkUpdates',
    // Passes on no provider: the check is not limited to the one on this page.
    send: (admin) => admin.checkUpdates(),
  },
  download: { title: 'mobile.server.providers.download', send: download },
} as const satisfies Record<string, Control>;

/** What the user can do about the program that runs the provider; null while the server puts it in place. */
function controlOf(row: ProviderRow): keyof typeof CONTROLS | null {
  // Asked before providerRuntimeBusy, so that a running download keeps its cancel row whatever
  // that test says.
  if (row.runtime?.phase === 'downloading') return 'cancel';
  if (!row.runtime || providerRuntimeBusy(row)) return null;
  // Goes before the retry: an updatable row whose download has failed offers the update, which
  // sends the same request anyway.
  if (row.updatable) return 'update';
  if (row.runtime.phase === 'download-error') return 'retry';
  // A ready program with nothing newer can only be checked; in the phases left over it still has
  // to be downloaded.
  return row.runtime.phase === 'ready' ? 'check' : 'download';
}

type ProviderRuntimeSectionProps = Pick<
  ReturnType<typeof useProviderPage>,
  'act' | 'isBusy' | 'providers'
> & { row: ProviderRow; isOff: boolean };

/** Brings the program that runs a provider to the server, and keeps it up to date. */
export function ProviderRuntimeSection({
  row,
  isOff,
  isBusy,
  act,
  providers,
}: ProviderRuntimeSectionProps) {
  const { t, sourceText } = useText();
  // Stands for a press on this very row, so the spinner shows only for that. isBusy comes from the
  // page and disables the row for its other changes too.
  const [isRunning, setRunning] = useState(false);
  const [hasChecked, setChecked] = useState(false);
  const name = controlOf(row);
  const { runtime } = row;
  // Has to stay below the hooks, which must run in the same order on each render.
  if (name === null || !runtime) return null;
  const control: Control = CONTROLS[name];

  // Undefined while no snapshot is loaded, or if the snapshot has no entry for this program.
  const programIn = (snapshot: ProviderRuntimeSnapshot | undefined) =>
    snapshot?.providers[runtime.provider as keyof typeof snapshot.providers];
  // Notes how the program stands before anything is sent, because a later comparison needs a state
  // from before the request.
  const press = async () => {
    // The row may tell of the computer's own program instead.
    const before = programIn(providers.runtimes.data);
    setRunning(true);
    await act(
      'runtime',
      async (admin) => {
        await providers.applyRuntimes(await control.send(admin, runtime.provider));
        // Reached only if the request went through and its answer was applied. Any other control
        // sets it back to false, so the up-to-date text does not outlive a download.
        setChecked(name === 'check');
      },
      name === 'check'
        ? UPDATE_CHECK
        : {
            page: control.title,
            // If a fresh read shows that the program has moved since the press, the request got
            // through and only its answer was lost.
            async hasHappened() {
              const { data } = await providers.runtimes.refetch({ throwOnError: true });
              return hasProgramMoved(before, programIn(data));
            },
          },
    );
    setRunning(false);
  };

  // The first match wins: a failed download, then a newer version, then the result of a check. A
  // row with an update and its version thus never claims to be up to date, even right after a
  // check.
  const footer = () => {
    if (runtime.phase === 'download-error' && runtime.message) return sourceText(runtime.message);
    if (row.updatable && runtime.availableVersion) {
      return t('mobile.server.providers.updateHint', { version: runtime.availableVersion });
    }
    return hasChecked ? t('mobile.server.providers.upToDate', { name: row.name }) : undefined;
  };
  return (
    <ToolsSection footer={footer()}>
      <Row
        title={t(
          name === 'check' && isRunning ? 'mobile.server.providers.checking' : control.title,
        )}
        wrap
        destructive={name === 'cancel'}
        leading={
          <IconTile
            glyph={name === 'cancel' ? GLYPHS.xmark : GLYPHS.cloudDownload}
            tone={control.tone}
          />
        }
        trailing={isRunning && <Spinning />}
        disabled={isBusy || isOff}
        onPress={press}
      />
    </ToolsSection>
  );
}
