import type {
  DynamicIslandAgentIdentity,
  DynamicIslandPresentation,
} from '#/contracts/desktop/dynamic-island';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { LiveActivityProps } from '#/native/live-activity';
import type { Translate } from '#/source-texts/translate';
import type { DynamicIslandText } from './dynamic-island-presentation';
import { liveActivityButtons } from './live-activity-buttons';
import {
  type LiveActivityTextContext,
  liveActivityProps,
  UNREAD_AGENT_ROWS,
} from './live-activity-props';
import {
  LIVE_ACTIVITY_LIST_URL,
  liveActivityActionUrl,
  liveActivityOpenUrl,
} from './live-activity-urls';

/** The moods in which drawn avatars are prepared for the lock screen. */
export const LIVE_ACTIVITY_MOODS = ['working', 'responded', 'failed', 'waiting'] as const;
export type LiveActivityMood = (typeof LIVE_ACTIVITY_MOODS)[number] | 'idle';

export type UnreadAgent = DynamicIslandAgentIdentity & { serverId: string; count: number };

export type LiveActivityViewContext = LiveActivityTextContext & {
  /** The file name of an agent's picture, or an empty text as long as there is none. */
  avatar(serverId: string, agent: DynamicIslandAgentIdentity, mood: LiveActivityMood): string;
  /** Of all servers that are shown. */
  unreadAgents: readonly UnreadAgent[];
  /** Signs the actions on the presentation's server. */
  actionKey: Uint8Array;
};

export function liveActivityMood({ mode }: DynamicIslandPresentation): LiveActivityMood {
  if (mode === 'message') return 'responded';
  return mode === 'working' || mode === 'failed' || mode === 'idle' ? mode : 'waiting';
}

/** The agent that the presentation is about. */
export function liveActivityAgent(
  presentation: DynamicIslandPresentation,
): DynamicIslandAgentIdentity | null {
  switch (presentation.mode) {
    case 'idle':
      return null;
    case 'working':
      return presentation.working[0]?.agent ?? null;
    case 'message':
      return presentation.message.agent;
    default:
      return presentation.item.agent;
  }
}

/** The agent of the shown message comes first, then those with the most replies. */
function unreadInOrder(
  presentation: DynamicIslandPresentation,
  unreadAgents: readonly UnreadAgent[],
): readonly UnreadAgent[] {
  if (presentation.mode !== 'message') return [];
  const { serverId, message } = presentation;
  // Two servers may have agents with the same id.
  const isShown = (agent: UnreadAgent) =>
    agent.id === message.agent.id && agent.serverId === serverId;
  return [...unreadAgents].sort(
    (a, b) => Number(isShown(b)) - Number(isShown(a)) || b.count - a.count,
  );
}

/** What the lock screen shows; null for nothing. */
export function liveActivityView(
  presentation: DynamicIslandPresentation,
  context: LiveActivityViewContext,
): LiveActivityProps | null {
  const { t, redact, avatar, actionKey } = context;
  const { serverId } = presentation;
  const agent = liveActivityAgent(presentation);
  const unread = unreadInOrder(presentation, context.unreadAgents);
  const command = presentation.mode === 'approval' ? presentation.item.approval.command : null;
  // The phone keeps the links in the clear. To refuse a command, nobody has to see it again.
  const linkedCommand = command !== null && redact(command) === command ? command : undefined;
  return liveActivityProps(
    presentation,
    {
      avatar: agent ? avatar(serverId, agent, liveActivityMood(presentation)) : '',
      tapUrl:
        unread.length > 1 || !agent
          ? LIVE_ACTIVITY_LIST_URL
          : liveActivityOpenUrl(serverId, agent.id),
      buttons: liveActivityButtons(presentation, t, redact).map(({ label, prominent, action }) => ({
        label,
        prominent,
        url: liveActivityActionUrl(action, actionKey, linkedCommand),
      })),
      agents: unread.slice(0, UNREAD_AGENT_ROWS).map((each) => ({
        name: each.name,
        count: each.count,
        avatar: avatar(each.serverId, each, 'responded'),
        url: liveActivityOpenUrl(each.serverId, each.id),
      })),
      agentCount: unread.length,
    },
    context,
  );
}

/** Without `errorMessage` the lock screen never shows what an error says. */
export const liveActivityIslandText = (
  t: Translate<MobileKey>,
  errorMessage: DynamicIslandText['errorMessage'] = (_, fallback) => fallback,
): DynamicIslandText => ({
  taskWorking: t('mobile.liveActivity.island.taskWorking'),
  questionHeader: t('mobile.liveActivity.island.questionHeader'),
  questionText: t('mobile.liveActivity.island.questionText'),
  optionFallback: (number) => t('mobile.liveActivity.island.optionFallback', { number }),
  takeoverTitle: t('mobile.liveActivity.island.takeoverTitle'),
  takeoverDetail: t('mobile.liveActivity.island.takeoverDetail'),
  failureTitle: t('mobile.liveActivity.island.failureTitle'),
  failureDetail: t('mobile.liveActivity.island.failureDetail'),
  approvalCommand: t('mobile.liveActivity.island.approvalCommand'),
  approvalFileChange: t('mobile.liveActivity.island.approvalFileChange'),
  approvalPermissions: t('mobile.liveActivity.island.approvalPermissions'),
  errorMessage,
});
