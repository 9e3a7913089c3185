/*
 * Supplies the link rows for servers and for personal things. ComputerSection draws the title and
 * the list, and takes further rows as children; ComputerRows returns just such rows, without a
 * list of its own. PersonalRows stands alone and needs no server.
 */
import type { ReactNode } from 'react';
import type { RingValue } from '#/features/servers/model/server-rings';
import type { DrawerServerValues } from '#/features/servers/model/use-server-overview';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { Divider, List, SectionLabel } from '#/ui/blocks/list';
import { GLYPHS } from '#/ui/icons/glyphs';

/** The way to all servers, with the tools of the active one as its children. */
export function ComputerSection({ children }: { children?: ReactNode }) {
  // The count is null only when no servers are listed and the directory is not ready, and the row
  // then has no subtitle. A ready directory with no servers gives 0, which is shown as a count.
  const { t } = useText();
  // An account that could not be reached may have servers all the same.
  const count = useMobileWorkspaceSelector(({ servers, serverDirectoryState }) =>
    servers.length > 0 || serverDirectoryState === 'ready' ? servers.length : null,
  );
  return (
    <>
      <SectionLabel title={t('mobile.start.me.computer')} />
      <List grouped>
        <LinkRow
          glyph={GLYPHS.devices}
          title={t('mobile.server.drawer.title')}
          subtitle={count === null ? undefined : t('mobile.start.me.serversCount', { count })}
          href="/servers"
        />
        {children}
      </List>
    </>
  );
}

export type ComputerRowsProps = {
  serverId: string;
  /**
   * Supplies the texts to fall back on: values.usage when the ring has no value, and nextRoutine
   * when the number of routines is null.
   */
  values: DrawerServerValues;
  /** How many routines are switched on; null while nobody knows. */
  routines: number | null;
  /** Of the spend cap. */
  usage: RingValue;
};

/** The tools of the active server. */
export function ComputerRows({ serverId, values, routines, usage }: ComputerRowsProps) {
  const { t, format } = useText();
  // Without tasks, the threads row goes together with the divider after it, so two dividers never
  // meet.
  const { tasks, nextRoutine } = values;
  // Unlike the usage link, the links to routines, threads, marketplace and settings name their
  // server, so each page opens for the one shown here.
  const params = { serverId };
  // Takes a fraction, not a percentage: 1500 of 2000 comes in as 0.75 and reads 75 %. It is not
  // capped, so 2500 of 2000 reads 125 %.
  const percent = (part: number) => format.percent(part, { maximumFractionDigits: 0 });
  return (
    <>
      <LinkRow
        glyph={GLYPHS.chartBar}
        title={t('mobile.start.me.usage')}
        subtitle={
          usage.state === 'value'
            ? t('mobile.start.me.usedPercent', { percent: percent(usage.done / usage.total) })
            : values.usage
        }
        href="/usage"
      />
      <Divider />
      <LinkRow
        glyph={GLYPHS.alarm1}
        title={t('mobile.start.me.allRoutines')}
        subtitle={
          routines === null ? nextRoutine : t('mobile.start.me.routinesActive', { count: routines })
        }
        href={{ pathname: '/server-routines', params }}
      />
      <Divider />
      {tasks && (
        <>
          <LinkRow
            glyph={GLYPHS.checkSquare}
            title={t('mobile.app.route.threads')}
            subtitle={tasks.value}
            href={{ pathname: '/server-tasks', params }}
          />
          <Divider />
        </>
      )}
      <LinkRow
        glyph={GLYPHS.shoppingBasket}
        title={t('mobile.app.route.marketplace')}
        href={{ pathname: '/server-marketplace', params }}
      />
      <Divider />
      <LinkRow
        glyph={GLYPHS.gear}
        title={t('mobile.server.drawer.serverSettings')}
        href={{ pathname: '/server-settings', params }}
      />
    </>
  );
}

/**
 * These links carry no server id, so the rows are the same whichever server is active, and also
 * when there is none.
 */
export function PersonalRows() {
  const { t } = useText();
  return (
    <List grouped>
      <LinkRow
        glyph={GLYPHS.eye}
        title={t('mobile.settings.conversations.hiddenChats')}
        href="/settings/hidden-chats"
      />
      <LinkRow
        glyph={GLYPHS.notebook}
        title={t('mobile.personal.memory')}
        href="/personal-memory"
      />
      <LinkRow
        glyph={GLYPHS.calendarDays}
        title={t('mobile.personal.routines')}
        href="/personal-routines"
      />
      <LinkRow glyph={GLYPHS.books} title={t('mobile.personal.owned')} href="/owned-library" />
    </List>
  );
}
