import { memo, useState } from 'react';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { requestKey } from '#/features/workspace/model/live/open-requests';
import { approvalIsPartial } from '#/features/workspace/model/live/pending-approvals';
import type { PendingApproval } from '#/features/workspace/model/live-types';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { useTimeToRead } from '#/shared/time/use-time-to-read';
import { AskCard } from '#/ui/blocks/chat-blocks';
import { Button } from '#/ui/blocks/controls';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Text } from '#/ui/primitives/text';
import { SIZES } from '#/ui/tokens';
import { approvalEffect, approvalTitle } from '../model/approval-text';
import type { ApprovalDecision } from '../model/request-types';
import { useApprovalAnswer } from '../model/use-approval-answer';
import { ApprovalDetails } from './approval-details';
import { ReadFirst } from './read-first';

type Props = {
  approval: PendingApproval;
  agentName: string;
  /** Where the card does not stand in the agent's own chat. */
  showAgentName: boolean;
  serverName: string;
  /** The server is online, and the user may answer. */
  canAnswer: boolean;
  /** Why the user may not answer, also while the server is online. It stands in place of the buttons. */
  notice?: string;
  respond: (decision: ApprovalDecision) => Promise<void>;
  /** Changes when the card may come to stand where another one stood. */
  place?: string;
};

/** What an agent wants to be allowed, to be read as a whole and then answered. */
export const ChatApprovalCard = memo(function ChatApprovalCard(props: Props) {
  const { approval } = props;
  const [firstShown] = useState(approval);
  const isRead = useTimeToRead(approval);
  // What became of one request says nothing about the next one.
  return (
    <OneApproval
      key={requestKey(approval)}
      {...props}
      isReplacement={!isRead && approval !== firstShown}
    />
  );
});

function OneApproval({
  approval,
  agentName: name,
  showAgentName,
  serverName: server,
  canAnswer,
  notice,
  respond,
  place,
  isReplacement,
}: Props & {
  /** It has taken the place of what was being read: the buttons show that, too. */
  isReplacement: boolean;
}) {
  const { t, sourceText } = useText();
  const awayText = useAwayText();
  const { sending, error, answer } = useApprovalAnswer(respond);
  const isDisabled = !canAnswer || isReplacement || sending !== null;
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
          {!notice && (
            <ReadFirst shown={place ?? approval} row align="center" gap="m">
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
            </ReadFirst>
          )}
          {!canAnswer && (
            <Text variant="caption" tone="text2">
              {notice || awayText('mobile.chat.approval.reconnect', { server })}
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
