/*
 * Draws a pending approval as a card in one of two forms. When the user may only view the agent,
 * or approvalFits turns the approval down, the card holds a summary and the button that leads to
 * the agent. Otherwise it shows the reason, the details and the effect, with a button that accepts
 * on the spot and the review button in its secondary variant beside it. This card sends no other
 * decision than "accept".
 */
import type { ReactNode } from 'react';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { ApprovalDetails } from '#/features/requests/components/approval-details';
import { ReadFirst } from '#/features/requests/components/read-first';
import {
  approvalEffect,
  approvalSummary,
  approvalTitle,
} from '#/features/requests/model/approval-text';
import { useApprovalAnswer } from '#/features/requests/model/use-approval-answer';
import type { PendingApproval } from '#/features/workspace/model/live-types';
import { useAgentViewOnly } from '#/features/workspace/model/servers/use-agent-view-only';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import type { ButtonProps } from '#/ui/blocks/controls';
import { Button } from '#/ui/blocks/controls';
import { Text } from '#/ui/primitives/text';
import { approvalFits } from '../model/approval-fit';
import { AttentionFrame } from './attention-frame';

type Props = {
  approval: PendingApproval;
  agent: WorkspaceAgent | undefined;
  kind: string;
  serverId: string;
  online: boolean;
  above: string;
  /** The button that opens the place where the agent asks. */
  review: (variant: ButtonProps['variant']) => ReactNode;
};

/** What an agent wants to be allowed: right here only where all of it can be read, and the user may answer. */
export function AttentionApproval(props: Props) {
  const { approval, agent, kind, serverId, online, above, review } = props;
  const { t, sourceText } = useText();
  // Used only in the sentence about the effect. It is empty when the server is no longer listed.
  const server = useMobileWorkspaceSelector(
    ({ servers }) => servers.find(({ id }) => id === serverId)?.name ?? '',
  );
  const { respondToApproval } = useMobileWorkspaceActions();
  const { sending, error, answer } = useApprovalAnswer((decision) =>
    respondToApproval(serverId, approval, decision),
  );
  // Like the hooks above, this has to stay ahead of the early return: React needs the same hooks
  // in each render, and a card can change from one form to the other while it is shown.
  const isViewOnly = useAgentViewOnly(serverId, approval.agentId);

  const frame = { agent, kind, title: approvalTitle(approval, t) };
  // Both conditions lead to the form without an accept button, so a shortened text is never what
  // the user agrees to here.
  if (isViewOnly || !approvalFits(approval)) {
    return (
      <AttentionFrame {...frame} body={approvalSummary(approval)}>
        {review('primary')}
      </AttentionFrame>
    );
  }
  // ReadFirst gets a string that changes with the approval's content and with the cards above.
  // When "x" goes from "x,y", the string differs although this approval is the same. The review
  // button stays outside, as it decides nothing. The error is an empty string until there is
  // something to report, and the footer is then false, which React draws as nothing.
  return (
    <AttentionFrame
      {...frame}
      details={
        <>
          {approval.reason ? (
            <Text tone="text2">{showHiddenSigns(sourceText(approval.reason))}</Text>
          ) : null}
          <ApprovalDetails approval={approval} />
          <Text variant="caption" tone="text2">
            {approvalEffect(approval, { name: agent?.name ?? '', server }, t)}
          </Text>
        </>
      }
      footer={
        error !== '' && (
          <Text variant="caption" tone="bad" accessibilityRole="alert">
            {error}
          </Text>
        )
      }
    >
      {/* Another card may have come to stand in its place. */}
      <ReadFirst shown={JSON.stringify([above, approval])}>
        <Button
          variant="primary"
          label={t('mobile.home.attention.approve')}
          loading={sending !== null}
          disabled={!online}
          onPress={() => answer('accept')}
        />
      </ReadFirst>
      {review('secondary')}
    </AttentionFrame>
  );
}
