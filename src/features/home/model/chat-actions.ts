import {
  SIDEBAR_UNASSIGNED_SECTION_ID,
  type SidebarLayoutSnapshot,
} from '#/contracts/conversation/sidebar-layout';
import type { TeamRole } from '#/contracts/hosts/team-roles';
import type { TextBundle } from '#/i18n/text-bundle';
import type { SheetAction } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { HomeChat } from './home-types';

export type ChatActionKey =
  'read' | 'pin' | 'section' | 'hide' | 'info' | 'copy' | 'duplicate' | 'delete';

export type ChatActionState = {
  isUnread: boolean;
  isPinned: boolean;
  canTogglePin: boolean;
  /** The server keeps sections. */
  hasSections: boolean;
  /** The server itself keeps which agents are hidden. */
  serverHides: boolean;
  isOnline: boolean;
  /** Another change of this kind still runs. */
  isBusy: boolean;
  role: TeamRole | undefined;
  isBuiltIn: boolean;
  /** The user may read what the agent does, and nothing more. */
  isViewOnly: boolean;
};

type ChatAction = SheetAction & { key: ChatActionKey };

/** What the user can do with a chat from the list. What needs the server is off while it is away. */
export function chatActions(
  chat: HomeChat,
  state: ChatActionState,
  t: TextBundle['t'],
): ChatAction[] {
  const { isUnread, isPinned, canTogglePin, hasSections, serverHides, isOnline } = state;
  const canChange = isOnline && !state.isBusy;
  const isAgent = chat.kind === 'agent';
  const canDelete = isAgent
    ? !state.isBuiltIn && !state.isViewOnly
    : isOnline && !chat.channel.archived && state.role !== undefined && state.role !== 'member';
  const offered: [boolean, ChatAction][] = [
    [
      isAgent,
      {
        key: 'read',
        label: t(isUnread ? 'mobile.agent.menu.markRead' : 'mobile.agent.menu.markUnread'),
        glyph: GLYPHS.envelope,
        disabled: !isOnline,
      },
    ],
    [
      true,
      {
        key: 'pin',
        label: t(isPinned ? 'mobile.agent.pin.unpin' : 'mobile.agent.pin.pin'),
        glyph: GLYPHS.bookmark,
        disabled: !canTogglePin,
      },
    ],
    [
      isAgent && hasSections,
      {
        key: 'section',
        label: t('mobile.agent.section.moveTo'),
        glyph: GLYPHS.folder1,
        disabled: !canChange,
      },
    ],
    [
      !isAgent || !state.isBuiltIn,
      {
        key: 'hide',
        label: t('mobile.agent.menu.hide'),
        glyph: GLYPHS.eye,
        disabled: isAgent && serverHides && !isOnline,
      },
    ],
    [true, { key: 'info', label: t('mobile.agent.menu.info'), glyph: GLYPHS.questionMarkCircle }],
    [true, { key: 'copy', label: t('mobile.agent.menu.copyId'), glyph: GLYPHS.copy }],
    [
      isAgent && !state.isViewOnly,
      {
        key: 'duplicate',
        label: t('mobile.agent.menu.duplicate'),
        glyph: GLYPHS.layers,
        disabled: !canChange,
      },
    ],
    [
      canDelete,
      {
        key: 'delete',
        label: t('common.delete'),
        glyph: GLYPHS.trash3,
        destructive: true,
        disabled: !canChange,
      },
    ],
  ];
  return offered.flatMap(([isOffered, action]) => (isOffered ? [action] : []));
}

/** The id of the agent's section, also for agents without one. */
export const sectionOf = ({ agentAssignments }: SidebarLayoutSnapshot, agentId: string) =>
  Object.hasOwn(agentAssignments, agentId)
    ? agentAssignments[agentId]
    : SIDEBAR_UNASSIGNED_SECTION_ID;

/** The sections that the agent can move to; the one that it is in can't be picked. */
export function sectionActions(
  layout: SidebarLayoutSnapshot,
  agentId: string,
  t: TextBundle['t'],
): SheetAction[] {
  const { order, sections } = layout;
  const names = new Map(sections.map(({ id, name }) => [id, name]));
  names.set(SIDEBAR_UNASSIGNED_SECTION_ID, t('mobile.agent.section.unassigned'));
  const current = sectionOf(layout, agentId);
  return order.flatMap((id) => {
    const label = names.get(id);
    const isCurrent = id === current;
    return label ? [{ key: id, label, selected: isCurrent, disabled: isCurrent }] : [];
  });
}
