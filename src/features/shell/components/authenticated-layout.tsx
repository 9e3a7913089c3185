import { useEffect } from 'react';
import { AgentSourceProvider } from '#/features/agents/components/agent-source-provider';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { AudioWaveformHost } from '#/features/message-content/components/hidden-pages';
import { HomeOnboardingProvider } from '#/features/onboarding/components/home-onboarding-provider';
import { OutboxProvider } from '#/features/outbox/components/outbox-provider';
import { accountOutbox } from '#/features/outbox/model/account-outboxes';
import { QueuedMessagesProvider } from '#/features/queue/components/queued-messages-provider';
import { MobileWorkspaceProvider } from '#/features/workspace/components/workspace-provider';
import { useCachesReady } from '#/features/workspace/model/caches/use-caches-ready';
import { AuthenticatedStack } from './authenticated-stack';
import { PhoneSurroundings } from './phone-surroundings';

/** The screens of a signed-in user, and what all of them share. */
export function AuthenticatedLayout() {
  const { session } = useMobileSession();
  const areCachesReady = useCachesReady();
  useEffect(() => {
    // Nothing that is sent before can be saved, and a browser may take its time to read it.
    if (session) void accountOutbox(session).store.load();
  }, [session]);
  // Whoever has just signed out is on the way to another screen.
  if (!session || !areCachesReady) return null;
  return (
    <MobileWorkspaceProvider
      key={`${session.apiUrl}:${session.user.id}`}
      Surroundings={PhoneSurroundings}
      onServerLeft={(leftId) =>
        void accountOutbox(session).store.forgetTargets(({ serverId }) => serverId === leftId)
      }
    >
      <AgentSourceProvider>
        <HomeOnboardingProvider>
          <OutboxProvider>
            <QueuedMessagesProvider>
              <AuthenticatedStack />
              <AudioWaveformHost />
            </QueuedMessagesProvider>
          </OutboxProvider>
        </HomeOnboardingProvider>
      </AgentSourceProvider>
    </MobileWorkspaceProvider>
  );
}
