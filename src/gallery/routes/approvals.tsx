/*
 * Shows each sample approval in the card of the chat, with answers that take a while and one that
 * fails.
 */
import { ChatApprovalCard } from '#/features/requests/components/chat-approval-card';
import { Box } from '#/ui/primitives/box';
import { GalleryPage, Specimen } from '../page';
import { SAMPLE_APPROVALS } from '../sample-requests';

/**
 * The 1.5 seconds leave time to see the card while its answer is under way.
 */
const answered = () => new Promise<void>((resolve) => setTimeout(resolve, 1500));
/**
 * Waits just as long before it rejects, so the error follows the busy state.
 */
const refused = () => answered().then(() => Promise.reject(new Error('The server is busy.')));

/**
 * The sample's name picks the variation: `command` names the agent, `files` cannot be answered and
 * `permissions` is refused. The names are compared as plain strings, so a renamed sample loses its
 * variation without a type error.
 */
export default function ApprovalsPage() {
  return (
    <GalleryPage title="Approvals">
      {Object.entries(SAMPLE_APPROVALS).map(([name, approval]) => (
        <Specimen key={name} name={name}>
          <Box px="gutter">
            <ChatApprovalCard
              approval={approval}
              agentName="Mira"
              showAgentName={name === 'command'}
              serverName="Studio"
              canAnswer={name !== 'files'}
              respond={name === 'permissions' ? refused : answered}
            />
          </Box>
        </Specimen>
      ))}
    </GalleryPage>
  );
}
