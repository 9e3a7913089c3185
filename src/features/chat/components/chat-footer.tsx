/*
 * Stacks what needs the user's attention above the place where the user writes. The upper pane
 * holds notes, approvals, browser takeovers, errors, the queue and the selection bar, each drawn
 * when its data is there. Below it stands the composer, a notice in its place, or the input for a
 * secret. The notice and the open voice input decide together what appears in both parts.
 */
import { SECOND_TAP_MS } from '#/base/second-tap';
import { asksForSecret } from '#/contracts/agents/browser-takeover';
import { SelectionBar } from '#/features/composer/components/selection-bar';
import { ChatQueueButton } from '#/features/queue/components/chat-queue-button';
import {
  BrowserSecretComposer,
  BrowserTakeoverCard,
} from '#/features/requests/components/browser-request-cards';
import { ChatApprovalBar } from '#/features/requests/components/chat-approval-bar';
import { FooterPane } from '#/features/requests/components/footer-pane';
import { ReadFirst } from '#/features/requests/components/read-first';
import { browserRequestKey } from '#/features/workspace/model/live/open-requests';
import { Note } from '#/ui/blocks/cards';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { SPACE } from '#/ui/tokens';
import type { ChatFooterProps } from '../model/chat-footer-types';

/** What stands below the messages of a chat: what needs the user now, and where the user writes. */
export function ChatFooter(props: ChatFooterProps) {
  const { serverId, approvals, browserRequests = [], respondToTakeover, openBrowser } = props;
  const { offlineNote, error, queue, selection, notice, isVoiceOpen } = props;
  // Requests for a secret are left out here, since they are answered by writing and not on a card.
  // When only such requests are open, the list is empty and the reading guard is not drawn either.
  const takeovers = browserRequests.filter((request) => !asksForSecret(request));
  return (
    <>
      <FooterPane>
        {offlineNote ? <Note tone="warn">{offlineNote}</Note> : null}
        {isVoiceOpen && notice ? <Note tone="warn">{notice}</Note> : null}
        {approvals && <ChatApprovalBar {...approvals} notice={notice} />}
        {takeovers.length > 0 && (
          // Once one is answered, another one may stand in its place.
          <ReadFirst shown={takeovers.map(browserRequestKey).join()} changeMs={SECOND_TAP_MS}>
            {takeovers.map((request) => (
              <BrowserTakeoverCard
                key={browserRequestKey(request)}
                request={request}
                serverId={serverId}
                respondToTakeover={(decision) => respondToTakeover(request, decision)}
                openBrowser={openBrowser && (() => openBrowser(request))}
              />
            ))}
          </ReadFirst>
        )}
        {error ? (
          <Box px="gutter" pb="m">
            <Text variant="small" tone="bad" accessibilityRole="alert">
              {error}
            </Text>
          </Box>
        ) : null}
        {queue && !notice && <ChatQueueButton {...queue} />}
        {selection && !isVoiceOpen && <SelectionBar {...selection} />}
      </FooterPane>
      <LowestPlace {...props} />
    </>
  );
}

/** What is written here goes to one place: to the page that asks for a secret, or to the agent. */
function LowestPlace(props: ChatFooterProps) {
  // The order of the checks is the order of precedence: open voice input keeps the composer even
  // when there is a notice or a secret request, then a notice replaces any input, and then a
  // secret request replaces the composer. The upper pane shows the notice while voice is open,
  // because it has no place here then.
  const { notice, secretRequest, respondToSecret, isVoiceOpen, bottomInset, composer } = props;
  if (isVoiceOpen) return composer;
  if (notice) {
    // Takes the larger of the two distances and not their sum, so a screen without a bottom inset
    // still keeps some room under the text.
    return (
      <Box px="xxl" style={{ paddingBottom: Math.max(SPACE.m, bottomInset) }}>
        <Text variant="caption" tone="text2" align="center">
          {notice}
        </Text>
      </Box>
    );
  }
  if (!secretRequest) return composer;
  // The key mounts a new composer for another request, so no state held for one request carries
  // over to the next.
  return (
    <BrowserSecretComposer
      key={browserRequestKey(secretRequest)}
      request={secretRequest}
      respond={(answer) => respondToSecret(secretRequest, answer)}
      bottomInset={bottomInset}
    />
  );
}
