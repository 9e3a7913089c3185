/*
 * Sample calls for the marketplace, for push notifications and for usage figures. Most entries
 * send one request with fixed values, so they need nothing from each other. Two places depend on
 * order: the notification levels are read back after the entries that set them, and the sign-in
 * relay goes through a whole flow inside one entry, using the polling helper of the provider
 * calls.
 */
import { PUSH_NOTIFICATIONS_ROUTES } from '#/contracts/team-protocol/features/hosts/push-notifications-v1';
import type { createMarketplaceActions } from '../../api/marketplace-actions';
import type { createPushActions } from '../../api/push-actions';
import type { createUsageActions } from '../../api/usage-actions';
import { queryFor } from './provider-calls';
import { asSet, kept, type SampleCalls } from './sample-call';
import { TEA_SERVER } from './server-calls';

const PUBLISH = 'mobile.agent.publish.unsupported';
const LEVELS = 'mobile.agent.notificationLevel.unsupported';

const timezone = 'Asia/Tokyo';
/**
 * The first and last day of one week, 1 to 7 March, read in the same time zone that the install
 * calls send.
 */
const WEEK = { startDate: '2027-03-01', endDate: '2027-03-07', timeZone: timezone };

export const MARKETPLACE_CALLS = {
  installMarketplaceAgent: [
    'mobile.marketplace.error.agentUnsupported',
    (a, _, on) =>
      a.installMarketplaceAgent({ listingId: 'gardener', timezone, receiptId: 'press-1' }, on),
  ],
  installAgentTemplate: [
    'mobile.link.template.error.unsupported',
    (a, _, on) => {
      const expectedUpdatedAt = '2026-12-18T09:30:00.000Z';
      const template = { templateId: 'FerryGuide_Hamburg2027', expectedUpdatedAt };
      return a.installAgentTemplate({ ...template, timezone }, on);
    },
  ],
  installPinnedAgentSkill: [
    'mobile.personal.owned.updateRequired',
    (a, agentId, on) =>
      a.installPinnedAgentSkill(
        { agentId, skillId: 'tide-tables', versionId: 'tide-tables-3' },
        on,
      ),
  ],
  loadAgentTemplatePreview: [PUBLISH, (a, id, on) => a.loadAgentTemplatePreview(id, on)],
  publishAgentTemplate: [PUBLISH, (a, id, on) => a.publishAgentTemplate(id, on)],
  unpublishAgentTemplate: [PUBLISH, (a, id, on) => a.unpublishAgentTemplate(id, on)],
  mcpSignInRelay: [
    'mobile.marketplace.error.signInUnsupported',
    async (a, _, on) => {
      const relay = a.mcpSignInRelay(on);
      // The first flow is started only to be cancelled. Cancelling is awaited before the next
      // start, so the second flow begins after the first is given up.
      await relay.cancel(await relay.start(TEA_SERVER));
      const flowId = await relay.start(TEA_SERVER);
      // Status is asked until the flow has an address to sign in at; the state in that address is
      // then sent back as a browser would bring it.
      await relay.complete(flowId, await queryFor(() => relay.status(flowId)));
      const { result } = await relay.status(flowId);
      // The single result is put in a list so that kept can judge it. It passes only with an error
      // that is exactly null: with no result yet, end?.error is undefined, and the entry throws.
      return kept([result], (end) => end?.error === null);
    },
  ],
} satisfies SampleCalls<keyof ReturnType<typeof createMarketplaceActions>>;

export const PUSH_CALLS = {
  post: ['refused', (a, _, on) => a.post(PUSH_NOTIFICATIONS_ROUTES.remove, {}, on)],
  setAgentNotificationLevel: [
    LEVELS,
    (a, agentId, on) => a.setAgentNotificationLevel({ agentId, level: 'needs-me' }, on),
  ],
  setOwnServerNotificationLevel: [
    LEVELS,
    (a, _, on) => a.setOwnServerNotificationLevel('nothing', on),
  ],
  loadAgentNotificationLevels: [
    LEVELS,
    (a, agentId, on) => {
      const agents = [{ agentId, level: 'needs-me' as const }];
      // Compares as JSON text, so the agents list must hold this one entry and no other, with its
      // members in the same order. It relies on the two entries above having set 'needs-me' and
      // 'nothing'; an answer of null is passed through unchecked.
      return asSet(a.loadAgentNotificationLevels(on), { server: 'nothing', agents });
    },
  ],
} satisfies SampleCalls<keyof ReturnType<typeof createPushActions>>;

/**
 * Neither entry needs an earlier one. The null of the first means that a server without analytics
 * is expected to answer null, not to fail.
 */
export const USAGE_CALLS = {
  loadHostAnalytics: [null, (a, _, on) => a.loadHostAnalytics(WEEK, on)],
  loadPlanLimits: ['works', (a, _, on) => a.loadPlanLimits(on, true)],
} satisfies SampleCalls<keyof ReturnType<typeof createUsageActions>>;
