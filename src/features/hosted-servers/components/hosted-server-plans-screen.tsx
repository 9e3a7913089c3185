/*
 * Shows the servers that the user has in the cloud, the plans on offer and the way to join a
 * server. The screen reads plans and servers together through `useHostedPlans`, chooses between
 * content, error and loading, and hands the data on to `PlansReady`. That part decides from a
 * feature switch and the data whether the plans appear at all, while the user's own servers appear
 * either way. A visit is tracked from the moment the page mounts until it goes.
 */
import { useLocalSearchParams } from 'expo-router';
import { useEffect } from 'react';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { useMobileFeature } from '#/features/app-update/model/mobile-features';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { firstOf } from '#/shared/lib/route-parameter';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { LinkRow } from '#/ui/blocks/link-row';
import { Row } from '#/ui/blocks/list';
import { LoadFailedNote } from '#/ui/blocks/load-failed-note';
import { Header, Screen } from '#/ui/blocks/screen-frame';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { Skeleton } from '#/ui/blocks/skeleton';
import { ErrorState, IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { type HostedServerPlansData, useHostedPlans } from '../model/use-hosted-plans';
import { OwnedServerRow, PlanRow } from './hosted-server-rows';

/** The user's servers in the cloud, and the plans for them. They are bought on the computer. */
export function HostedServerPlansScreen() {
  const { t, errorMessage } = useText();
  // Called without options, so the read is enabled and repeats at the default interval of 10
  // seconds.
  const { data, error, refetch } = useHostedPlans();
  const { refreshing, refresh } = useRefreshing(refetch);
  useVisitTracked();
  // Stays falsy without an error. Data and failure can both be there, when a later read fails
  // after a good one: the content then stays, with a note above it. A failure without data takes
  // the whole page, and neither of the two means that the first read is still under way.
  const failure = error && errorMessage(error, t('mobile.server.hosted.loadFailed'));
  return (
    <Screen
      header={<Header title={t('mobile.app.route.hostedServerPlans')} back />}
      refreshing={refreshing}
      onRefresh={refresh}
    >
      {data && failure && <LoadFailedNote text={failure} onRetry={refetch} />}
      {data && <PlansReady {...data} />}
      {!data && failure && <ErrorState message={failure} onRetry={refetch} />}
      {!data && !failure && (
        <Box
          accessible
          accessibilityRole="progressbar"
          accessibilityLabel={t('mobile.server.hosted.loading')}
          pt="l"
        >
          <Skeleton rows={3} leading="none" />
        </Box>
      )}
    </Screen>
  );
}

function PlansReady({ plans, list }: HostedServerPlansData) {
  const { t } = useText();
  const { session } = useMobileSession();
  const isOn = useMobileFeature(session?.apiUrl ?? '', 'cloudServers');
  const listed = useMobileWorkspaceSelector(({ servers }) => servers);
  // All three must hold. With the feature on and `available` true but an empty list of plans, the
  // page shows the text for `unavailable` and leaves out both the plans and the hints about the
  // computer.
  const isOffered = isOn && list.available && plans.length > 0;
  // Deleted servers are dropped before anything else looks at them, so a plan whose last server is
  // gone no longer counts as current either.
  const owned = list.servers.filter(({ state }) => state !== 'deleted');
  // The end of a translation key: the text below becomes `mobile.server.hosted.intro.description`
  // or `mobile.server.hosted.unavailable`. A renamed key has to be changed here too.
  const about = isOffered ? 'intro.description' : 'unavailable';
  return (
    <>
      <Box gap="s" px="xxl" py="l">
        <Text variant="profile" accessibilityRole="header">
          {t('mobile.server.hosted.intro.title')}
        </Text>
        <Text tone="text2">{t(`mobile.server.hosted.${about}`)}</Text>
      </Box>
      {owned.length > 0 && (
        <ToolsSection title={t('mobile.server.hosted.yourServers')}>
          {owned.map((server) => (
            <OwnedServerRow
              key={server.serverId}
              server={server}
              isListed={listed.some(({ id }) => id === server.serverId)}
            />
          ))}
        </ToolsSection>
      )}
      {isOffered && (
        <>
          <ToolsSection title={t('mobile.server.hosted.plans')}>
            {plans.map((plan) => (
              <PlanRow
                key={plan.id}
                plan={plan}
                isCurrent={owned.some((server) => server.plan === plan.id)}
              />
            ))}
          </ToolsSection>
          <ToolsSection title={t('mobile.server.hosted.computer.title')}>
            <Row
              title={t('mobile.server.hosted.computer.add')}
              subtitle={t('mobile.server.hosted.computer.addHint')}
              wrap
              leading={<IconTile glyph={GLYPHS.monitor} />}
            />
            <Row
              title={t('mobile.server.hosted.computer.change')}
              subtitle={t('mobile.server.hosted.computer.changeHint')}
              wrap
              leading={<IconTile glyph={GLYPHS.creditCards} />}
            />
          </ToolsSection>
        </>
      )}
      <ToolsSection>
        <LinkRow
          glyph={GLYPHS.ticket}
          title={t('mobile.server.hosted.join')}
          subtitle={t('mobile.server.hosted.joinHint')}
          href="/hosted-server/join"
        />
      </ToolsSection>
    </>
  );
}

/**
 * Tracks one `viewed` when the page mounts and one `closed` when it unmounts, both with the same
 * entry point. A changed `entryPoint` ends the old visit and begins a new one, since the effect
 * depends on it.
 */
function useVisitTracked(): void {
  const from = firstOf(useLocalSearchParams<{ entryPoint?: string }>().entryPoint);
  useEffect(() => {
    // Route parameters can hold any text, so just the two known places are reported. For `drawer`
    // the event carries `entry_point: 'drawer'`; for another value the property is left out, not
    // sent as undefined.
    const place = from === 'drawer' || from === 'onboarding' ? { entry_point: from } : {};
    const track = (action: 'viewed' | 'closed') =>
      mobileAnalytics.track('hosted_server_plans_action', { action, ...place });
    track('viewed');
    // Uses the `place` of the visit that ends, since the function was made along with it.
    return () => track('closed');
  }, [from]);
}
