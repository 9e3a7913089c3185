/*
 * Shows the version of a server and lets the user check for, start, schedule or cancel an update.
 * ServerUpdatesScreen polls the status and works out how much of the page may be used while the
 * server is away or restarting; Updates turns one reading into rows. A start goes through the
 * question built by offerQuestion, and once the status lists a restart, ScheduledRestart takes the
 * place of the check and start rows. Every change runs through the one actions object, which is
 * also the form of the page.
 */
import { useState } from 'react';
import type { HostUpdateStatus, UpdateRestartMode } from '#/contracts/hosts/host-update';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { askWhich } from '#/shared/lib/ask-first';
import { haptics } from '#/shared/lib/haptics';
import { useLasting } from '#/shared/lib/use-lasting';
import { Row } from '#/ui/blocks/list';
import { ToggleRow, ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import {
  readOnlyRelease,
  restartText,
  type ServerUpdate,
  targetVersion,
  updateAvailable,
  updateBlocked,
  updateNotice,
  updateRunning,
  updateStateText,
} from '../model/server-update';
import { useServerUpdate } from '../model/use-server-update';
import { type UpdateActions, useUpdateActions } from '../model/use-update-actions';

/** A server that has not come back from its restart by then may need somebody. */
const LONGEST_RESTART_MS = 5 * 60_000;

/** The software of a server: its version, and how it gets the next one. */
export function ServerUpdatesScreen() {
  const { t } = useText();
  const { serverId, server } = useSettingsServer();
  const update = useServerUpdate(serverId, { poll: true });
  const { access, query } = update;
  const actions = useUpdateActions(serverId, update);
  const { data } = query;

  // As whom the user has read it, while the server is away: else half of the page would go with it.
  const isAway = server?.state !== 'online';
  // Remembers the access last read while the server was online. It is left alone while the server
  // is away, so a reading lost during a restart does not overwrite it.
  const [lastAccess, setLastAccess] = useState(access);
  // Setting state while rendering is fine here because the condition turns false once both values
  // are equal. Without that comparison the component would render forever.
  if (!isAway && access !== lastAccess) setLastAccess(access);
  // A present reading wins. If access was 'admin' online and is null now that the server is away,
  // this stays 'admin' and the admin rows remain; online, the same null gives null.
  const shownAccess = access ?? (isAway ? lastAccess : null);

  // A server that restarts has to go, and reads may fail meanwhile.
  const { phase, restart } = data?.status ?? {};
  // Any one sign is enough: an installation under way, a restart that the status lists, even one
  // still waiting for the server to be idle, or isLeaving from the actions.
  const isRestarting = phase === 'installing' || !!restart || actions.isLeaving;
  // Wider than isRestarting, as it also takes in whatever updateRunning reports. It only decides
  // whether a failed reading is overlooked, not whether the offline note is hidden.
  const isExpected = isRestarting || (data !== undefined && updateRunning(data.status));
  const state = readState(query);
  // A failed reading in the middle of an expected update is passed on as ready, so the page keeps
  // the last data instead of turning into a load error. Only an access of null counts as not
  // allowed.
  const obstacle = useObstacle(serverId, {
    allowed: access !== null,
    data: state === 'failed' && isExpected ? 'ready' : state,
  });
  // Needs both a restart and an absent server. As long as this is false, a restart keeps the
  // offline note hidden; once the limit of 300,000 ms makes it true, the note is no longer held
  // back.
  const isLost = useLasting(isRestarting && isAway, undefined, LONGEST_RESTART_MS);
  const isOff = !canChange(obstacle);
  return (
    <SettingsPage
      title={t('mobile.server.route.updates')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        away: 'mobile.server.update.unavailable',
        refused: 'mobile.server.update.unavailable',
        failed: 'mobile.server.update.loadFailed',
      }}
      hideOfflineNote={isRestarting && !isLost}
      onRefresh={query.refetch}
      form={actions}
    >
      {data && (
        <Updates
          name={server?.name ?? ''}
          update={data}
          isAdmin={shownAccess === 'admin'}
          isOff={isOff || actions.isBusy}
          isStale={query.isError}
          actions={actions}
        />
      )}
    </SettingsPage>
  );
}

type UpdatesProps = {
  name: string;
  update: ServerUpdate;
  isAdmin: boolean;
  /**
   * True while the page may not be changed or an action is still busy. It locks every control,
   * cancelling included.
   */
  isOff: boolean;
  /** The latest reading has failed: only what ends something may be done. */
  isStale: boolean;
  actions: UpdateActions;
};

/**
 * Keeps no state and derives all rows from one reading. The check and start rows go away while an
 * installation runs or a restart is listed; a blocked update also takes away the start row and the
 * automatic settings.
 */
function Updates({ name, update, isAdmin, isOff, isStale, actions }: UpdatesProps) {
  const text = useText();
  const { t } = text;
  const { status } = update;
  const { phase, currentVersion, restart } = status;
  const notice = updateNotice(update);
  const release = readOnlyRelease(update);
  const isBlocked = updateBlocked(status);
  const isRunning = updateRunning(status);
  // Checking, starting and the automatic settings need a current reading, so either reason locks
  // them. Cancelling looks at isOff alone: with isOff false and isStale true, the check row is
  // disabled but the cancel row still works.
  const isLocked = isOff || isStale;
  const isChecking = actions.isChecking || phase === 'checking' || release?.phase === 'checking';
  // Where there is a read-only release, its phase alone decides and updateBlocked is not asked.
  // The same distinction reaches actions.check as its boolean argument.
  const canCheck = release ? release.phase !== 'unavailable' : !isBlocked;

  // Nothing is started without an answer. The status is the one from the render in which the row
  // was pressed, so start gets what the question described even if a poll brings a newer one while
  // the dialog is open.
  const offer = async () => {
    haptics.notification('warning');
    const mode = await askWhich<UpdateRestartMode>(offerQuestion(text, name, status, isAdmin));
    if (mode) actions.start(status, mode);
  };
  return (
    <>
      {notice && (
        <ToolsSection>
          <Row
            title={t(notice.title, { name })}
            subtitle={t(notice.body, { name })}
            wrap
            leading={<IconTile glyph={GLYPHS.questionMarkCircle} tone="warn" />}
          />
        </ToolsSection>
      )}
      <ToolsSection
        title={t('mobile.server.update.hostTitle', { name })}
        footer={updateStateText(text, update, name)}
      >
        <Row
          title={t('mobile.server.update.version', { version: currentVersion })}
          leading={<IconTile glyph={GLYPHS.cloudDownload} tone={isRunning ? 'run' : 'default'} />}
          trailing={isRunning && <Spinning />}
        />
        {phase !== 'installing' && !restart && (
          <Row
            title={t(
              isChecking ? 'mobile.server.update.status.checking' : 'mobile.server.update.check',
            )}
            wrap
            leading={
              <IconTile
                glyph={GLYPHS.refresh}
                tone={isChecking ? 'run' : 'default'}
                spinning={isChecking}
              />
            }
            disabled={isLocked || isChecking || !canCheck}
            onPress={() => actions.check(release !== null)}
          />
        )}
        {phase !== 'installing' && !restart && !isBlocked && (
          <Row
            title={t('mobile.server.update.start')}
            leading={<IconTile glyph={GLYPHS.download} />}
            disabled={isLocked || !updateAvailable(status)}
            onPress={offer}
          />
        )}
      </ToolsSection>
      {restart && (
        <ScheduledRestart
          name={name}
          status={status}
          restart={restart}
          isAdmin={isAdmin}
          isOff={isOff}
          isStale={isStale}
          actions={actions}
        />
      )}
      {isAdmin && !isBlocked && <AutomaticUpdates name={name} isOff={isLocked} actions={actions} />}
    </>
  );
}

/**
 * Builds the question for askWhich; the mode of the way that is picked comes back to offer and
 * goes on to start. An admin chooses between 'when-idle' and 'now', anybody else gets 'when-idle'
 * alone and a body that also explains the wait.
 */
function offerQuestion(
  { t, format }: TextBundle,
  name: string,
  status: HostUpdateStatus,
  isAdmin: boolean,
): Parameters<typeof askWhich<UpdateRestartMode>>[0] {
  const offer = t(
    status.phase === 'ready'
      ? 'mobile.server.update.dialog.offerReadyDescription'
      : 'mobile.server.update.dialog.offerDescription',
    { name, current: status.currentVersion },
  );
  const title = t('mobile.server.update.dialog.offerTitle', {
    name,
    version: targetVersion(status),
  });
  const way = (text: string, mode: UpdateRestartMode) => ({ text, way: mode, isHarmless: true });
  // Only who looks after the server may interrupt others.
  return isAdmin
    ? {
        title,
        body: offer,
        ways: [
          way(t('mobile.server.update.dialog.restartWhenIdle'), 'when-idle'),
          way(t('mobile.server.update.dialog.updateNow'), 'now'),
        ],
      }
    : {
        title,
        body: format.sentences(offer, t('mobile.server.update.dialog.waitIdleDescription')),
        ways: [way(t('mobile.server.update.start'), 'when-idle')],
      };
}

/**
 * Takes the status itself in place of the whole update. The restart is non-null because Updates
 * renders this section only when there is one.
 */
type ScheduledRestartProps = Omit<UpdatesProps, 'update'> & {
  status: HostUpdateStatus;
  restart: NonNullable<HostUpdateStatus['restart']>;
};

/**
 * An admin can act until the installation begins. From then on, and for everybody else at any
 * time, there is a single row with a spinner and nothing to press.
 */
function ScheduledRestart({
  name,
  status,
  restart,
  isAdmin,
  isOff,
  isStale,
  actions,
}: ScheduledRestartProps) {
  const text = useText();
  const { t } = text;
  const isInstalling = status.phase === 'installing';
  // A restart that is already immediate needs no row to hurry it: an admin sees two rows for
  // 'when-idle' and only the cancel row for 'now'. The rows form an array, hence their explicit
  // keys.
  const isNow = restart.mode === 'now';
  const title = isNow
    ? 'mobile.server.update.scheduledNowTitle'
    : 'mobile.server.update.scheduledTitle';
  return (
    <ToolsSection title={t(title, { name })} footer={restartText(text, restart, name)}>
      {isAdmin && !isInstalling ? (
        [
          !isNow && (
            <Row
              key="now"
              title={t('mobile.server.update.restartNow')}
              leading={<IconTile glyph={GLYPHS.power} />}
              disabled={isOff || isStale}
              onPress={() => actions.start(status, 'now')}
            />
          ),
          <Row
            key="cancel"
            title={t('mobile.server.update.cancel')}
            destructive
            leading={<IconTile glyph={GLYPHS.xmark} tone="bad" />}
            disabled={isOff}
            onPress={actions.cancel}
          />,
        ]
      ) : (
        <Row
          title={
            isInstalling
              ? t('mobile.server.update.restarting')
              : t('mobile.server.update.version', { version: targetVersion(status) })
          }
          leading={<IconTile glyph={GLYPHS.power} tone="run" />}
          trailing={<Spinning />}
        />
      )}
    </ToolsSection>
  );
}

/**
 * The name of each setting is at once the row key, a part of the text keys and the field that is
 * changed: switching on autoInstall sends { autoInstall: true } and leaves autoDownload out. As
 * long as there are no settings, both toggles show as off.
 */
function AutomaticUpdates({
  name,
  isOff,
  actions,
}: Pick<UpdatesProps, 'name' | 'isOff' | 'actions'>) {
  const { t } = useText();
  return (['autoDownload', 'autoInstall'] as const).map((setting) => (
    <ToolsSection key={setting} footer={t(`mobile.server.update.${setting}Description`, { name })}>
      <ToggleRow
        title={t(`mobile.server.update.${setting}Title`)}
        value={actions.settings?.[setting] ?? false}
        disabled={isOff}
        onChange={(isOn) => actions.set({ [setting]: isOn })}
      />
    </ToolsSection>
  ));
}
