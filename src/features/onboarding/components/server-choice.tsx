/*
 * Connects the plain `ServerStep` view to the app: routes for an invitation and a hosted server,
 * and signing out for the user's own computer. It never moves the flow on itself.
 */
import { router } from 'expo-router';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useHostedServerOffer } from '#/features/hosted-servers/model/use-hosted-server-offer';
import { useText } from '#/i18n/text-bundle';
import { askFirst } from '#/shared/lib/ask-first';
import { ServerStep } from './onboarding-step-views';

/** The ways to a first server. */
export function ServerChoice({ connecting }: { connecting: string | null }) {
  const { t } = useText();
  const { signOut } = useMobileSession();
  const { isOffered } = useHostedServerOffer();
  // The plans screen is told where the user came from through `entryPoint`.
  const openPlans = () =>
    router.push({ pathname: '/hosted-server', params: { entryPoint: 'onboarding' } });
  // The question carries the instructions for the computer, so it must be answered before the
  // session ends. Any answer but yes changes nothing.
  const connectComputer = async () => {
    const question = {
      title: t('mobile.onboarding.server.computerTitle'),
      body: t('mobile.onboarding.server.computerSteps'),
      yes: t('mobile.onboarding.server.signOut'),
    };
    // The user is still here then, and can try again.
    if (await askFirst(question)) await signOut().catch(() => {});
  };
  return (
    <ServerStep
      connecting={connecting}
      onInvitation={() => router.push('/add-server')}
      onCloud={isOffered ? openPlans : null}
      onComputer={connectComputer}
    />
  );
}
