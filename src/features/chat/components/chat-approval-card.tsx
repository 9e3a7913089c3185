/*
 * Shows one pending approval and sends the user's answer to it. The outer component tracks whether
 * the user had time to read, and the inner one, mounted anew for each request id, holds the
 * sending and failure state. A press goes through the one-answer hook to the respond callback, and
 * a rejection comes back as the error text under the buttons. A request that is no longer active
 * takes another path: it raises an alert and leaves that text empty.
 */
import { memo } from 'react';
import { InactiveRequestError } from '#/features/workspace/api/send-team-request';
import { approvalIsPartial } from '#/features/workspace/model/live/pending-approvals';
import type { PendingApproval } from '#/features/workspace/model/live-types';
import { useText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/lib/failure-alert';
import { haptics } from '#/shared/lib/haptics';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { AskCard } from '#/ui/blocks/chat-blocks';
import { Button } from '#/ui/blocks/controls';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { approvalEffect, approvalTitle } from '../model/approval-text';
import type { ApprovalDecision } from '../model/composer-types';
import { showHiddenSigns } from '../model/hidden-signs';
import { useOneAnswer } from '../model/use-one-answer';
import { useTimeToRead } from '../model/use-time-to-read';
import { ApprovalDetails } from './approval-details';

type Props = {
  approval: PendingApproval;
  agentName: string;
  /** Where the card does not stand in the agent's own chat. */
  showAgentName: boolean;
  serverName: string;
  /** The host is online, and the user may answer. */
  canAnswer: boolean;
  /**
   * Must reject when the answer did not get through, as the rejection is what leads to the error
   * text or the alert.
   */
  respond: (decision: ApprovalDecision) => Promise<void>;
};

/** What an agent wants to be allowed, to be read as a whole and then answered. */
export const ChatApprovalCard = memo(function ChatApprovalCard(props: Props) {
  // Called outside the keyed part, so it lives on when the request id changes and is handed the
  // new approval in place of the old one.
  const hadTimeToRead = useTimeToRead(props.approval);
  // What became of one request says nothing about the next one.
  return <OneApproval key={props.approval.requestId} {...props} hadTimeToRead={hadTimeToRead} />;
});

function OneApproval({
  approval,
  agentName: name,
  showAgentName,
  serverName: server,
  canAnswer,
  respond,
  hadTimeToRead,
}: Props & { hadTimeToRead: boolean }) {
  const { t, sourceText, errorMessage } = useText();
  const { sending, failure, send } = useOneAnswer<ApprovalDecision>();
  // Locks both buttons together. While 'accept' is being sent, deny is locked as well, and the
  // spinner stands on the button that was pressed.
  const isDisabled = !canAnswer || !hadTimeToRead || sending !== null;
  // An empty string means there is nothing to show. An inactive request is left out because the
  // catch block below already tells of it in an alert.
  const error =
    failure && !(failure instanceof InactiveRequestError)
      ? errorMessage(failure, t('mobile.chat.approval.sendFailed'))
      : '';
  useSpokenRegion(error);

  // The callback given to send does the real work, so the hook can follow it from start to end.
  // The promise is dropped with void because the outcome is read from the hook's sending and
  // failure values.
  const answer = (decision: ApprovalDecision) => {
    haptics.selection();
    void send(decision, async () => {
      try {
        await respond(decision);
      } catch (reason) {
        // The card goes with its request, so only an alert can say why.
        if (reason instanceof InactiveRequestError) {
          showWarningAlert('turn', t('mobile.chat.approval.inactiveTitle'), reason.message);
        }
        // Thrown on after the alert too. Swallowing it here would make a failed answer look to the
        // hook like one that went through.
        throw reason;
      }
    });
  };
  // A partial approval gets no allow button, while deny stays, so the user can still refuse what
  // cannot be shown as a whole.
  return (
    <Box
      role="group"
      accessibilityLabel={t('mobile.chat.approval.label')}
      accessibilityState={{ busy: sending !== null }}
    >
      <AskCard
        title={approvalTitle(approval, t)}
        detail={showHiddenSigns(sourceText(approval.reason ?? ''))}
      >
        <Box gap="l" pt="s">
          {showAgentName && (
            <Text variant="caption" tone="text2" numberOfLines={1}>
              {t('mobile.chat.approval.from', { name })}
            </Text>
          )}
          <ApprovalDetails approval={approval} />
          <HStack align="flex-start" gap="s">
            <Icon glyph={GLYPHS.shield2} tone="warn" size={SIZES.iconSmall} />
            <Text variant="caption" tone="text2" flex={1}>
              {approvalEffect(approval, { name, server }, t)}
            </Text>
          </HStack>
          <HStack gap="m">
            {!approvalIsPartial(approval) && (
              <Button
                flex
                variant="primary"
                label={t('mobile.chat.approval.allow')}
                loading={sending === 'accept'}
                disabled={isDisabled}
                onPress={() => answer('accept')}
              />
            )}
            <Button
              flex
              label={t('mobile.chat.approval.deny')}
              loading={sending === 'decline'}
              disabled={isDisabled}
              onPress={() => answer('decline')}
            />
          </HStack>
          {!canAnswer && (
            <Text variant="caption" tone="text2">
              {t('mobile.chat.approval.reconnect', { server })}
            </Text>
          )}
          {error !== '' && (
            <Text variant="caption" tone="bad" accessibilityRole="alert">
              {error}
            </Text>
          )}
        </Box>
      </AskCard>
    </Box>
  );
}
