/*
 * Draws one calendar run as a row: its status as an icon, its time and owner as a subtitle, and
 * the faces of its agents at the end. The row is memoized by content, since replaceEqualDeep gives
 * back its first argument when both sets of props are deeply equal. That works for plain objects
 * and arrays; a function or a class instance made anew among the props would bring back a render
 * each time.
 */
import { replaceEqualDeep } from '@tanstack/react-query';
import type { Href } from 'expo-router';
import { memo } from 'react';
import type { RoutineCalendarRoutine } from '#/contracts/automation/routines';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { AgentAvatar } from '#/ui/avatars/quoba-avatar';
import { LinkRow } from '#/ui/blocks/link-row';
import type { IconTileTone } from '#/ui/blocks/states';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import type { CalendarEntry, CalendarStatus } from '../model/calendar-entries';

const STACKED_AVATARS = 3;
const AVATAR_SIZE = 24;

/**
 * Typed as a Record over CalendarStatus, so a new status doesn't compile until it has a look here.
 */
const LOOKS: Record<CalendarStatus, { glyph: IconGlyph; tone: IconTileTone; text: MobileKey }> = {
  active: { glyph: GLYPHS.alarm1, tone: 'run', text: 'mobile.server.routines.status.active' },
  paused: { glyph: GLYPHS.pause, tone: 'default', text: 'mobile.server.routines.status.paused' },
  completed: { glyph: GLYPHS.check, tone: 'ok', text: 'mobile.server.routines.status.completed' },
  stopped: { glyph: GLYPHS.xmarkCircle, tone: 'default', text: 'mobile.workflow.status.stopped' },
  failed: { glyph: GLYPHS.xmark, tone: 'bad', text: 'mobile.server.routines.status.failed' },
};

/**
 * The kind of owner decides both the page and the id that goes with it: an agent id for one, a
 * channel id for the other. The record id is the routine's, not that of the run, so all runs of a
 * routine lead to the same page.
 */
const editorOf = ({ id, owner }: RoutineCalendarRoutine, serverId: string): Href =>
  owner.kind === 'agent'
    ? {
        pathname: '/server-routines/agent-routine',
        params: { agentId: owner.agentId, serverId, recordId: id },
      }
    : {
        pathname: '/server-routines/channel-routine',
        params: { channelId: owner.channelId, serverId, recordId: id },
      };

/**
 * The time comes worded from the caller, which also means that a change in its wording draws the
 * row again.
 */
type RoutineEntryRowProps = {
  entry: CalendarEntry;
  when: string;
  serverId: string;
};

/** One run in the calendar. Leads to its routine. */
export const RoutineEntryRow = memo(
  function RoutineEntryRow({ entry, when, serverId }: RoutineEntryRowProps) {
    const { t } = useText();
    // This owner is put into the subtitle as text and may be missing, which picks the shorter
    // text. It is not routine.owner, which holds the kind and ids for the link.
    const { routine, owner, agents } = entry;
    const { glyph, tone, text } = LOOKS[entry.status];
    const status = t(text);
    return (
      <LinkRow
        leading={<IconTile glyph={glyph} tone={tone} />}
        title={routine.name}
        subtitle={
          owner
            ? t('mobile.server.routines.entryMeta', { when, owner, status })
            : t('mobile.server.routines.entryMetaShort', { when, status })
        }
        trailing={agents.length > 0 && <AgentStack agents={agents} serverId={serverId} />}
        stacks
        href={editorOf(routine, serverId)}
      />
    );
  },
  // What has been read again is a new object, also where it says the same.
  (before, after) => replaceEqualDeep(before, after) === before,
);

type AgentStackProps = Pick<CalendarEntry, 'agents'> & { serverId: string };

/** The first agents of a routine, and how many more there are. */
function AgentStack({ agents, serverId }: AgentStackProps) {
  // Five agents give 2, so three faces and +2 are shown. Three agents give 0 and two give -1, and
  // neither shows a number.
  const others = agents.length - STACKED_AVATARS;
  // Hidden from screen readers, so that a bare +2 is not read out. The idle animation is off for
  // these faces.
  return (
    <HStack gap="xxs" aria-hidden>
      {agents.slice(0, STACKED_AVATARS).map(({ id, avatarSeed, avatarHue }) => (
        <AgentAvatar
          key={id}
          agentId={id}
          serverId={serverId}
          seed={avatarSeed}
          hue={avatarHue}
          size={AVATAR_SIZE}
          animateIdle={false}
        />
      ))}
      {others > 0 && (
        <Text variant="meta" tone="text3">
          +{others}
        </Text>
      )}
    </HStack>
  );
}
