/*
 * Draws the rows of the plans page: one for a server that the user has, one for a plan on offer.
 * Both turn their data into a title, caption texts and an optional chip, which `RowDetails`
 * stacks. A server's row also decides whether it can be pressed; if so, it puts its summary into
 * the query cache before it opens the setup page, which reads the same key.
 */
import type { ReactNode } from 'react';
import type { HostedServerOffer, HostedServerSummary } from '#/contracts/hosted-servers';
import { siteLimitForPlan } from '#/contracts/hosting-plans';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { queryClient } from '#/shared/lib/query-client';
import type { ChipTone } from '#/ui/blocks/controls';
import { Chip } from '#/ui/blocks/controls';
import { Row } from '#/ui/blocks/list';
import { Box, HStack } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { hostedServerInSetup } from '../model/hosted-setup-status';

type StateChip = readonly [label: MobileKey, tone: ChipTone];

/**
 * A full `Record`, so a state added to the contract fails the type check until it has a chip here.
 * Several states share a text: `creating` and `starting` both read as setup, `stopping` and
 * `stopped` both as stopped.
 */
const STATE_CHIPS: Record<HostedServerSummary['state'], StateChip> = {
  awaiting_payment: ['mobile.server.hosted.state.payment', 'default'],
  creating: ['mobile.server.hosted.state.setup', 'default'],
  starting: ['mobile.server.hosted.state.setup', 'default'],
  waking: ['mobile.server.hosted.state.starting', 'default'],
  running: ['mobile.server.hosted.state.running', 'ok'],
  stopping: ['mobile.server.hosted.state.stopped', 'default'],
  stopped: ['mobile.server.hosted.state.stopped', 'default'],
  error: ['mobile.server.hosted.state.failed', 'bad'],
  deleted: ['mobile.server.hosted.state.failed', 'bad'],
};
/**
 * Kept out of the table above because it comes from the server's `error`, not from its `state`.
 */
const PLAN_ENDED: StateChip = ['mobile.server.hosted.state.planEnded', 'bad'];

type OwnedServerRowProps = {
  server: HostedServerSummary;
  /** The workspace has it. */
  isListed: boolean;
};

/** A server that the account service runs for the user; one that is still being set up opens that page. */
export function OwnedServerRow({ server, isListed }: OwnedServerRowProps) {
  const { t, format } = useText();
  const { serverId, name, state, error, deletionScheduledAt } = server;
  const plan = t(`mobile.server.hosted.plan.${server.plan}`);
  const interval = t(
    server.interval === 'year' ? 'mobile.server.hosted.yearly' : 'mobile.server.hosted.monthly',
  );
  // Null means that no deletion is planned. Otherwise the line also tells the date, in the user's
  // own format.
  const subtitle =
    deletionScheduledAt === null
      ? t('mobile.server.hosted.serverPlan', { plan, interval })
      : t('mobile.server.hosted.serverPlanEnds', {
          plan,
          interval,
          date: format.date(deletionScheduledAt, { dateStyle: 'medium' }),
        });
  // An ended plan goes before the state: a `stopped` server with the error `plan_ended` gets the
  // `bad` chip for the plan, not the neutral one for stopped. Other errors don't change the chip
  // by themselves.
  const [label, tone] = error === 'plan_ended' ? PLAN_ENDED : STATE_CHIPS[state];
  // Has to be the key that `useHostedSetup` uses, or the setup page would not find the summary. It
  // is built during the render because `useQueryScope` is a hook and can't be called in
  // `openSetup`.
  const setupKey = queryKeys.hostedSetup(useQueryScope(), serverId);
  const openSetup = () => {
    // That page then shows at once how it stands.
    queryClient.setQueryData(setupKey, server);
    mobileAnalytics.track('hosted_server_plans_action', { action: 'setup_opened' });
    openPage({ pathname: '/hosted-server/setup', params: { serverId } });
  };
  // Decides on the chevron and the press together. A `running` server opens the setup while the
  // workspace doesn't have it yet; once it is listed, the row only informs.
  const isInSetup = hostedServerInSetup(server, isListed);
  return (
    <Row
      title={name}
      subtitle={<RowDetails texts={[subtitle]} chip={<Chip label={t(label)} tone={tone} />} />}
      wrap
      chevron={isInSetup}
      accessibilityLabel={[name, subtitle, t(label)].join(', ')}
      onPress={isInSetup ? openSetup : undefined}
    />
  );
}

type PlanRowProps = {
  plan: HostedServerOffer;
  /** One of the user's servers is on it. */
  isCurrent: boolean;
};

export function PlanRow({ plan, isCurrent }: PlanRowProps) {
  const { t } = useText();
  const { id, memberLimit, diskGb, relativeSpeed, soldOut } = plan;
  // A `relativeSpeed` of exactly 1 is the base that the others are compared with; 2 gives the text
  // for faster, with the factor 2. The number of sites is not part of the offer and is looked up
  // by the plan's id.
  const facts = t('mobile.server.hosted.planFacts', {
    members: t('mobile.server.hosted.members', { count: memberLimit }),
    storage: t('mobile.server.hosted.storage', { count: diskGb }),
    sites: t('mobile.server.hosted.sites', { count: siteLimitForPlan(id) }),
    speed:
      relativeSpeed === 1
        ? t('mobile.server.hosted.speedBase')
        : t('mobile.server.hosted.speedFaster', { factor: relativeSpeed }),
  });
  // One chip at most: a plan that the user is on shows as current even when it is sold out.
  const chip = () => {
    if (isCurrent) return <Chip label={t('mobile.server.hosted.currentPlan')} tone="pri" />;
    // Gives false for a plan that can still be had, and `RowDetails` then leaves out the line for
    // the chip.
    return soldOut && <Chip label={t('mobile.server.hosted.soldOut')} />;
  };
  return (
    <Row
      title={t(`mobile.server.hosted.plan.${id}`)}
      subtitle={
        <RowDetails texts={[t(`mobile.server.hosted.plan.${id}Summary`), facts]} chip={chip()} />
      }
    />
  );
}

/** The chip stands below the texts: beside them, a narrow phone would cut its words. */
function RowDetails({ texts, chip }: { texts: readonly string[]; chip: ReactNode }) {
  // The text itself is the key, so the texts of one row have to differ from each other.
  return (
    <Box gap="xs">
      {texts.map((text) => (
        <Text key={text} variant="caption" tone="text2" align="left">
          {text}
        </Text>
      ))}
      {chip && <HStack pt="xs">{chip}</HStack>}
    </Box>
  );
}
