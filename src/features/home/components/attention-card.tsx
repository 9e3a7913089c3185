/*
 * Chooses the card for one waiting item by its kind. An approval with its data goes to a component
 * of its own, while the other cases fill the common frame here with a title, a text and a button.
 * Except for a takeover, which goes straight to the browser page, the button comes from one helper
 * that hands the item to onOpen. The component is memoised, so a new render of the list reaches a
 * card only when one of its props has changed.
 */
import { memo } from 'react';
import { plainTaskTitle } from '#/features/agents/model/task-rules';
import { markdownPreviewText } from '#/features/message-content/model/markdown-preview';
import { TabSite } from '#/features/requests/components/tab-site';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { MobileKey } from '#/i18n/catalogs/en';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import type { ButtonProps } from '#/ui/blocks/controls';
import { Button } from '#/ui/blocks/controls';
import type { AttentionCardData } from '../model/attention-items';
import type { AttentionItem, AttentionKind } from '../model/home-types';
import { AttentionApproval } from './attention-approval';
import { AttentionFrame } from './attention-frame';

/**
 * As a Record over the kinds, this makes the type checker ask for a label when a kind is added.
 * The switch below doesn't: its default would draw the new kind as a finished task.
 */
const KINDS: Record<AttentionKind, MobileKey> = {
  question: 'mobile.personal.attention.question',
  approval: 'mobile.personal.attention.approval',
  takeover: 'mobile.personal.attention.takeover',
  failed: 'mobile.personal.attention.failed',
  completed: 'mobile.personal.attention.completed',
};

export type AttentionCardProps = {
  card: AttentionCardData;
  /** Undefined once the server lists it no more. */
  agent: WorkspaceAgent | undefined;
  serverId: string;
  online: boolean;
  /** The item that is on its way to be opened. */
  opening: string | null;
  /** Names the cards before it. When one of them goes, this card moves under the user's finger. */
  above: string;
  onOpen: (item: AttentionItem) => void;
};

/** Something that an agent needs or tells, with what to do about it. */
export const AttentionCard = memo(function AttentionCard({
  card,
  agent,
  serverId,
  online,
  opening,
  above,
  onOpen,
}: AttentionCardProps) {
  const { t, sourceText } = useText();
  const { item } = card;
  // Also serves as the title where there is no better one. The frame then leaves it out of the
  // subtitle, so that it isn't read twice.
  const kind = t(KINDS[card.kind]);

  // While one item is being opened, this button is disabled on the other cards too, but only the
  // item's own card shows it loading. With "b" in opening, card "a" is merely disabled.
  const opener = (label: MobileKey, variant: ButtonProps['variant'] = 'primary') => (
    <Button
      variant={variant}
      label={t(label)}
      loading={opening === item.id}
      disabled={!online || opening !== null}
      onPress={() => onOpen(item)}
    />
  );
  switch (card.kind) {
    case 'approval':
      // The item can be listed without the approval's data. There is then nothing to read or
      // accept here, and the card below only leads to the agent.
      if (card.approval) {
        return (
          <AttentionApproval
            approval={card.approval}
            agent={agent}
            kind={kind}
            serverId={serverId}
            online={online}
            above={above}
            review={(variant) => opener('mobile.home.attention.review', variant)}
          />
        );
      }
      return (
        <AttentionFrame agent={agent} kind={kind} title={kind}>
          {opener('mobile.home.attention.review')}
        </AttentionFrame>
      );
    case 'question': {
      // Only the first question is shown, however many the prompt has. Without a prompt, or with
      // an empty list, this is undefined, and the card has no body.
      const question = card.prompt?.questions[0];
      // An empty header counts as none, so the general title with the agent's name takes its
      // place.
      const title =
        question?.header || t('mobile.home.attention.question', { agent: agent?.name ?? '' });
      return (
        <AttentionFrame
          agent={agent}
          kind={kind}
          title={title}
          body={question && markdownPreviewText(question.question)}
        >
          {opener('mobile.home.attention.answer')}
        </AttentionFrame>
      );
    }
    case 'takeover': {
      const openBrowser = () => {
        const tabId = card.takeover?.tabId;
        // An absent or empty tabId adds no key at all, rather than a key without a value.
        const params = { agentId: item.agentId, serverId, ...(tabId && { tabId }) };
        openPage({ pathname: '/browser/[agentId]', params });
      };
      return (
        <AttentionFrame
          warn
          agent={agent}
          kind={kind}
          title={t('mobile.home.attention.signIn')}
          body={t('mobile.home.attention.signInBody')}
          details={card.takeover && <TabSite serverId={serverId} request={card.takeover} />}
        >
          <Button
            variant="primary"
            label={t('mobile.home.attention.openBrowser')}
            disabled={!online}
            onPress={openBrowser}
          />
        </AttentionFrame>
      );
    }
    // Failed and completed tasks end up here.
    default: {
      // The first of these that isn't empty wins: the task's title as plain text, the item's own
      // title, the name of the kind.
      const title = (card.task && plainTaskTitle(card.task.title)) || item.title || kind;
      const isFailed = card.kind === 'failed';
      // False for a completed task, so an error it may carry isn't shown. A failed task without an
      // error text gets the general sentence.
      const error = isFailed && card.task?.error;
      const body = isFailed
        ? 'mobile.home.attention.failedBody'
        : 'mobile.home.attention.taskReadyBody';
      return (
        <AttentionFrame
          agent={agent}
          kind={kind}
          title={title}
          body={error ? sourceText(error) : t(body)}
        >
          {opener(isFailed ? 'common.open' : 'mobile.home.attention.review')}
        </AttentionFrame>
      );
    }
  }
});
