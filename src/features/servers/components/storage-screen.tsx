/*
 * Shows what fills a server's disk, by kind and by owner, and lets administrators clear some of
 * it. A single measurement from the storage query feeds all parts, so the figures on the page
 * belong together. The button and the refresh of the page measure again through a guard that lets
 * one run at a time, whereas the clean-up calls `measure` directly. Clearing asks first, then
 * removes one category and measures anew so that the figures follow.
 */
import { StyleSheet, View } from 'react-native';
import type { ClearableStorageCategory, StorageUsage } from '#/contracts/hosts/storage-usage';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { Size } from '#/features/message-content/components/stored-file';
import { largestFirst, sumOfBytes } from '#/features/message-content/model/storage-sums';
import type { MeasureStorage } from '#/features/message-content/model/use-storage-report';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useSettingsServer } from '#/features/pages/model/use-settings-server';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { LONG_WORK_MS } from '#/shared/lib/change-runner';
import { haptics } from '#/shared/lib/haptics';
import { joinFacts } from '#/shared/lib/join-facts';
import { useChange } from '#/shared/lib/use-change';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';
import { QuobaAvatarThumbnail } from '#/ui/avatars/quoba-avatar';
import { BarFigure } from '#/ui/blocks/bar-figure';
import { BigStat } from '#/ui/blocks/cards';
import { LinkRow } from '#/ui/blocks/link-row';
import { Footnote, Row } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile, ProgressBar, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { clearableUsage, storageGroups } from '../model/server-storage';
import { useServerStorage } from '../model/use-server-storage';

/**
 * The chats are sorted before they are cut, so these are the largest ones: of eight chats, the
 * three smallest are left out.
 */
const MOST_CHATS = 5;
/**
 * Used for width and height, and halved for the radius, which keeps the mark round at any size.
 */
const DOT = 12;

/** What takes room on a server's disk, and what can be thrown away. */
export function ServerStorageScreen() {
  const { t, errorMessage } = useText();
  const { serverId, server } = useSettingsServer();
  const { available, query, measure } = useServerStorage(serverId);
  const { isBusy: isMeasuring, run: once } = useOneAtATime();
  const usage = query.data;
  // A measurement that is already there counts as ready, whatever the query is doing now. If a
  // later one fails, the old figures stay and the error appears through `form` instead of taking
  // the place of the page.
  const obstacle = useObstacle(serverId, {
    allowed: available,
    data: usage ? 'ready' : readState(query),
  });
  // The first covers a run started through the guard, the second any fetch of the query that went
  // around it. While either lasts, the button gives way to the spinner and the clean-up is
  // disabled.
  const isBusy = isMeasuring || query.isFetching;
  // The query knows what has gone wrong.
  const measureAgain = async () => isBusy || once(() => measure().catch(() => {}));
  // Worked out at each render but handed to the page only while the query is in error, as the text
  // would otherwise show without a cause.
  const failure = errorMessage(query.error, t('mobile.server.storage.loadFailed'));
  // Blocks what would need the server, measuring by the button and clearing, while figures that
  // are already there can still be read.
  const isOff = !canChange(obstacle);
  return (
    <SettingsPage
      title={t('mobile.server.route.storage')}
      subtitle={server?.name}
      obstacle={obstacle}
      texts={{
        refused: 'mobile.workspace.error.filesUnsupported',
        failed: 'mobile.server.storage.loadFailed',
      }}
      onRefresh={measureAgain}
      // In sight from wherever the user measures again.
      form={{ isBusy, error: query.isError ? failure : null }}
      right={
        isBusy ? (
          <View style={styles.busy}>
            <Spinning label={t('common.loading')} />
          </View>
        ) : (
          <IconButton
            glyph={GLYPHS.refresh}
            label={t('mobile.server.storage.measureAgain')}
            disabled={isOff}
            onPress={() => {
              haptics.impact('light');
              // Nobody waits for the promise here, which is fine because a failed measurement is
              // caught inside `measureAgain`.
              void measureAgain();
            }}
          />
        )
      }
    >
      {usage && server && (
        <>
          <StorageSummary name={server.name} usage={usage} />
          <StorageOwners serverId={serverId} usage={usage} />
          {canAdministerServer(server.role) && (
            <CleanUp
              serverId={serverId}
              usage={usage}
              disabled={isOff || isBusy}
              onCleared={measure}
            />
          )}
          {usage.truncated && <Footnote>{t('mobile.agent.files.truncated')}</Footnote>}
        </>
      )}
    </SettingsPage>
  );
}

const styles = StyleSheet.create({
  // As large as the button whose place it takes.
  busy: {
    width: SIZES.iconButton,
    height: SIZES.iconButton,
    alignItems: 'center',
    justifyContent: 'center',
  },
  dotColumn: { width: SIZES.iconTile, alignItems: 'center' },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2 },
});

/**
 * The total is added up from the whole breakdown, while the rows below come from the groups made
 * of it. With no groups, a single row says that there is nothing.
 */
function StorageSummary({ name, usage }: { name: string; usage: StorageUsage }) {
  const { t, format } = useText();
  // `freeBytes` is null when the free room is not known, and then the line is left out. A full
  // disk with 0 is known and is shown.
  const { breakdown, freeBytes } = usage;
  const groups = storageGroups(breakdown);
  return (
    <>
      <BigStat
        label={t('mobile.server.storage.total', { name })}
        value={format.fileSize(sumOfBytes(breakdown))}
        footer={
          freeBytes === null
            ? undefined
            : t('mobile.server.storage.free', { size: format.fileSize(freeBytes) })
        }
      />
      <ToolsSection title={t('mobile.server.storage.byType')}>
        {groups.length === 0 && <Row title={t('mobile.server.storage.empty')} />}
        {groups.map(({ label, bytes, percent, color }) => {
          // The groups carry percentages, but the bar and the percent format take a fraction. A
          // group of 12.34 gives 0.1234, written as 12.3 % with its single decimal.
          const share = percent / 100;
          return (
            <Row
              key={label}
              title={t(label)}
              wrap
              subtitle={
                // The figures beside it say the same.
                <View aria-hidden>
                  <ProgressBar value={share} color={color} />
                </View>
              }
              leading={
                <View aria-hidden style={styles.dotColumn}>
                  <View style={[styles.dot, { backgroundColor: color }]} />
                </View>
              }
              trailing={
                <BarFigure minWidth={108}>
                  {joinFacts(
                    format.fileSize(bytes),
                    format.percent(share, { maximumFractionDigits: 1 }),
                  )}
                </BarFigure>
              }
              stacks="early"
            />
          );
        })}
      </ToolsSection>
    </>
  );
}

/** The agents, chats and files that take the room. */
function StorageOwners({ serverId, usage }: { serverId: string; usage: StorageUsage }) {
  const { t, format } = useText();
  // These are the agents of all servers; the map below picks out the ones of this server.
  const all = useMobileWorkspaceSelector((workspace) => workspace.agents);
  // The usage names agents by id alone, so names and avatars are looked up here. An id that is
  // missing from the map is an agent that was removed or has not been told yet.
  const known = new Map(
    all.filter((agent) => agent.serverId === serverId).map((agent) => [agent.id, agent]),
  );
  // Until the server has told its agents, none is called removed.
  const isListed = useServersWithAgents().has(serverId) || known.size > 0;
  // The no-break space keeps a line of text in the row while it is still open who the agent is, so
  // that a name arriving later does not push the row apart.
  const unknown = isListed ? t('mobile.server.storage.removedAgent') : '\u00a0';
  const nameOf = (agentId: string) => known.get(agentId)?.name ?? unknown;
  // Each of the three lists gets its section only if it has entries. The files are not listed
  // here: their number and the sum of their sizes stand on one link that leads to the page with
  // all of them.
  const { agents, conversations, files } = usage;
  // Shares its name with a field of the entries below. That is why they read `agent.fileCount` and
  // `chat.fileCount` from the rest object: taking the field out by name would hide this function.
  const fileCount = (count: number) => t('mobile.agent.files.fileCount', { count });
  return (
    <>
      {agents.length > 0 && (
        <ToolsSection title={t('mobile.server.storage.agents')}>
          {largestFirst(agents).map(({ agentId, bytes, conversationCount, ...agent }) => (
            <Row
              key={agentId}
              title={nameOf(agentId)}
              subtitle={joinFacts(
                fileCount(agent.fileCount),
                t('mobile.server.storage.chatCount', { count: conversationCount }),
              )}
              wrap
              leading={<OwnerAvatar agentId={agentId} agent={known.get(agentId)} />}
              trailing={<Size bytes={bytes} />}
              stacks
            />
          ))}
        </ToolsSection>
      )}
      {conversations.length > 0 && (
        <ToolsSection title={t('mobile.server.storage.largestChats')}>
          {largestFirst(conversations)
            .slice(0, MOST_CHATS)
            .map(({ id, title, agentId, bytes, messageCount, ...chat }) => (
              <Row
                key={id}
                title={title}
                subtitle={joinFacts(
                  nameOf(agentId),
                  fileCount(chat.fileCount),
                  t('mobile.agent.files.messageCount', { count: messageCount }),
                )}
                wrap
                leading={<IconTile glyph={GLYPHS.message2} />}
                trailing={<Size bytes={bytes} />}
                stacks
              />
            ))}
        </ToolsSection>
      )}
      {files.length > 0 && (
        <ToolsSection title={t('mobile.agent.files.files')}>
          <LinkRow
            title={t('mobile.server.storage.allFiles')}
            subtitle={fileCount(files.length)}
            meta={format.fileSize(files.reduce((sum, { size }) => sum + size, 0))}
            glyph={GLYPHS.files}
            href={{ pathname: '/server-settings/storage-files', params: { serverId } }}
          />
        </ToolsSection>
      )}
    </>
  );
}

/**
 * Works without the agent too, for one that was removed or is not known yet. The id then serves as
 * the seed, which gives the same seed at each render, and the hue is null. A hue of 0 is kept,
 * since only null and undefined fall through.
 */
function OwnerAvatar({ agentId, agent }: { agentId: string; agent?: WorkspaceAgent }) {
  return (
    <QuobaAvatarThumbnail
      agentId={agentId}
      serverId={agent?.serverId}
      seed={agent?.avatarSeed ?? agentId}
      hue={agent?.avatarHue ?? null}
      size={SIZES.iconTile}
    />
  );
}

type CleanUpProps = {
  serverId: string;
  usage: StorageUsage;
  /**
   * Set by the screen while it measures or while the server cannot be changed. The rows add their
   * own reason, a clearing that is under way.
   */
  disabled: boolean;
  /**
   * Measures the disk again. Its result is needed to tell whether a clearing has worked; at the
   * end of `clear` it is called only to bring the figures up to date.
   */
  onCleared: MeasureStorage;
};

function CleanUp({ serverId, usage, disabled, onCleared }: CleanUpProps) {
  const { t, format } = useText();
  const { clearServerStorage } = useMobileWorkspaceActions();
  const { run, isBusy, isBusyWith } = useChange();
  // Only the categories that may be thrown away; their sum goes into the footer, so it can be far
  // less than the total at the top of the page.
  const clearable = clearableUsage(usage.breakdown);
  // Stands below the hooks on purpose: they have to run in the same number at each render, also
  // when there is nothing left to clear.
  if (clearable.length === 0) return null;

  // `bytes` is the size at the moment of the press. It is kept as the mark against which a later
  // measurement is compared.
  const clear = async (category: ClearableStorageCategory, bytes: number) => {
    const question = {
      title: t(`mobile.server.storage.clearTitle.${category}`),
      body: t(`mobile.server.storage.clearBody.${category}`),
      yes: t('mobile.server.storage.clear'),
    };
    // Nothing is sent to the server before the user has agreed to the text for this very category.
    if (!(await askFirst(question))) return;
    // `about` carries the category, and `isBusyWith` asks for the same value. So the spinner
    // appears on the row that was pressed, while `isBusy` disables the others as well.
    await run(() => clearServerStorage(category, serverId), {
      failed: 'mobile.server.storage.clearFailedBody',
      alert: 'mobile.server.storage.clearFailed',
      about: category,
      answerMs: LONG_WORK_MS,
      async hasHappened() {
        // Compares a new measurement with the size at the press. From 500 bytes, 120 left counts
        // as cleared, while 500 or 600 does not. Asking for exactly 0 would be too strict, and a
        // category that has dropped out of the breakdown counts as 0.
        const left = (await onCleared())?.breakdown.find((entry) => entry.category === category);
        // New ones may have come.
        return (left?.bytes ?? 0) < bytes;
      },
    });
    // Comes after the clearing, so the page does not go on showing the room that was just freed. A
    // failure here is no failure of the clearing and is swallowed; the screen shows the query's
    // error by itself.
    await onCleared().catch(() => {});
  };
  return (
    <ToolsSection
      title={t('mobile.server.storage.cleanUp')}
      footer={t('mobile.server.storage.canBeCleared', {
        size: format.fileSize(sumOfBytes(clearable)),
      })}
    >
      {clearable.map(({ category, bytes }) => {
        // Used twice, as the title and in the spoken label. The word at the end of the row is the
        // same for each category, so a screen reader needs the category beside it to tell the rows
        // apart.
        const label = t(`mobile.server.storage.category.${category}`);
        return (
          <Row
            key={category}
            title={label}
            subtitle={format.fileSize(bytes)}
            wrap
            leading={<IconTile glyph={GLYPHS.eraser} />}
            trailing={
              isBusyWith(category) ? (
                <Spinning />
              ) : (
                <Text variant="button" tone="accentText">
                  {t('mobile.server.storage.clear')}
                </Text>
              )
            }
            accessibilityLabel={t('mobile.server.storage.clearCategory', { category: label })}
            accessibilityHint={format.fileSize(bytes)}
            disabled={disabled || isBusy}
            onPress={() => clear(category, bytes)}
          />
        );
      })}
    </ToolsSection>
  );
}
