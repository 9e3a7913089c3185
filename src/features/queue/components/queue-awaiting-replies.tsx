/*
 * Lists the replies that the chat's agent waits for, a row for each, with a footnote that tells
 * whether some are still to come. The outer component finds the agent of a reply and settles its
 * name and what a press does; the row then chooses its text and its marks from `wait` and the
 * reply's state. Nothing is stored here: the rows and the callbacks come from the caller.
 */
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { AgentAvatar } from '#/ui/avatars/quoba-avatar';
import { Chip } from '#/ui/blocks/controls';
import { Footnote, List, Row, SectionLabel } from '#/ui/blocks/list';
import { Spinning } from '#/ui/blocks/states';
import { Box, HStack } from '#/ui/primitives/box';
import { useLargeText } from '#/ui/primitives/large-text';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import type { AwaitingReply } from '../model/queue-types';

const STATES = {
  asked: 'mobile.chat.queue.replyState.asked',
  working: 'mobile.chat.queue.replyState.working',
  replied: 'mobile.chat.queue.replyState.replied',
  failed: 'mobile.chat.queue.replyState.failed',
} as const;

/**
 * Looked up by `wait.reason`: `state` is the caption above the row's text, `action` the label of
 * its chip. A new reason needs an entry here, or the row would read from undefined.
 */
const WAITS = {
  question: {
    state: 'mobile.agent.list.waiting.state.question',
    action: 'mobile.agent.list.waiting.action.question',
  },
  approval: {
    state: 'mobile.agent.list.waiting.state.approval',
    action: 'mobile.agent.list.waiting.action.approval',
  },
  takeover: {
    state: 'mobile.agent.list.waiting.state.takeover',
    action: 'mobile.agent.list.waiting.action.takeover',
  },
} as const;

type QueueAwaitingRepliesProps = {
  rows: readonly AwaitingReply[];
  /** Those of the chat's server. */
  agents: readonly WorkspaceAgent[];
  /** The chat's own agent. */
  self: WorkspaceAgent | undefined;
  onHide: () => void;
  onOpenReply?: (deliveryId: string) => void;
  onOpenAgent: (agentId: string) => void;
};

/** Whom the chat's agent has asked for something, and who has answered. */
export function QueueAwaitingReplies(props: QueueAwaitingRepliesProps) {
  const { rows, agents, self, onHide, onOpenReply, onOpenAgent } = props;
  const { t } = useText();
  const [first] = rows;
  // The title looks at the first row alone, so a reply that needs the user is named there just
  // when the caller has put it first.
  if (!first) return null;
  // Replied and failed both count as settled. With one reply failed and one working, the list
  // still waits and can't be hidden; when the second is replied too, the footnote changes and the
  // row that hides the list appears.
  const isOutstanding = rows.some(({ state }) => state === 'asked' || state === 'working');
  // Undefined for an agent that isn't in `agents`. The reply keeps its row then, with a general
  // name and a plain disc for the avatar.
  const agentOf = ({ agentId }: AwaitingReply) => agents.find(({ id }) => id === agentId);
  const nameOf = (agent?: WorkspaceAgent) =>
    agent?.name ?? t('mobile.chat.queue.replyAgentFallback');

  // A wait leads to the agent itself, even if the reply has a delivery. Without a wait, or with an
  // agent that isn't found, the press opens the delivery, provided there is one and the caller
  // passed `onOpenReply`. Otherwise the result is undefined, which also takes the chevron from the
  // row.
  const pressOf = ({ wait, deliveryId }: AwaitingReply, agent?: WorkspaceAgent) => {
    if (wait && agent) return () => onOpenAgent(agent.id);
    return deliveryId && onOpenReply ? () => onOpenReply(deliveryId) : undefined;
  };
  return (
    <>
      <SectionLabel
        title={
          first.wait
            ? t('mobile.chat.queue.repliesNeedsYou', { name: nameOf(agentOf(first)) })
            : t('mobile.chat.queue.repliesTitle')
        }
      />
      <List>
        {rows.map((reply) => {
          const agent = agentOf(reply);
          return (
            <ReplyRow
              key={reply.id}
              reply={reply}
              agent={agent}
              name={nameOf(agent)}
              onPress={pressOf(reply, agent)}
            />
          );
        })}
      </List>
      <Footnote>
        {isOutstanding
          ? t('mobile.chat.queue.repliesWaitForAll', { name: nameOf(self) })
          : t('mobile.chat.queue.repliesReadNext', { name: nameOf(self) })}
      </Footnote>
      {!isOutstanding && (
        <List>
          <Row title={t('mobile.chat.queue.repliesHide')} onPress={onHide} />
        </List>
      )}
    </>
  );
}

type ReplyRowProps = {
  reply: AwaitingReply;
  agent: WorkspaceAgent | undefined;
  name: string;
  onPress: (() => void) | undefined;
};

function ReplyRow({ reply, agent, name, onPress }: ReplyRowProps) {
  const { t, sourceText } = useText();
  const { wait, preview, state } = reply;
  // The detail of a wait takes the place of the preview. A wait without one leaves the preview in
  // sight, cut to one line because the caption of the wait stands above it.
  const text = wait?.detail ? sourceText(wait.detail) : preview;
  // The chip names what the user can do at the agent, so it is left out when the agent isn't
  // found. `aside` is placed once: under the text when the text is large, else at the end of the
  // row.
  const aside = wait ? (
    agent && <Chip tone="pri" label={t(WAITS[wait.reason].action)} />
  ) : (
    <ReplyState state={state} />
  );
  // Beside large text, nothing else has room.
  const isStacked = useLargeText();
  return (
    <Row
      title={name}
      leading={<ReplyAvatar agent={agent} />}
      subtitle={
        <Box gap="xxs" align="flex-start">
          {wait && (
            <Text variant="caption" tone="warn">
              {t(WAITS[wait.reason].state)}
            </Text>
          )}
          {text ? (
            <Text variant="caption" tone="text2" numberOfLines={wait ? 1 : 2}>
              {text}
            </Text>
          ) : null}
          {isStacked && aside}
        </Box>
      }
      trailing={!isStacked && aside}
      chevron={onPress !== undefined && !wait}
      onPress={onPress}
    />
  );
}

function ReplyAvatar({ agent }: { agent: WorkspaceAgent | undefined }) {
  const size = SIZES.avatarSmall;
  // The disc has the size of a real avatar, so the names of all rows stay in line.
  if (!agent) return <Box width={size} height={size} radius="pill" bg="surface2" />;
  const { id, serverId, avatarSeed, avatarHue } = agent;
  return (
    <AgentAvatar agentId={id} serverId={serverId} seed={avatarSeed} hue={avatarHue} size={size} />
  );
}

function ReplyState({ state }: Pick<AwaitingReply, 'state'>) {
  const { t } = useText();
  const label = t(STATES[state]);
  const text = (
    <Text variant="small" tone={state === 'failed' ? 'bad' : 'text2'}>
      {label}
    </Text>
  );
  // Beside the spinner, the text is grouped with it into one accessible element, so that a screen
  // reader stops once and reads the label.
  if (state !== 'working') return text;
  return (
    <HStack gap="xs" accessible accessibilityLabel={label}>
      <Spinning size={SIZES.iconSmall} tone="text2" />
      {text}
    </HStack>
  );
}
