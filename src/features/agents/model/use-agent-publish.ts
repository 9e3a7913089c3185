/*
 * Reads the preview of an agent's template and publishes or unpublishes that template. The
 * publication is held in the cached preview alone: both changes write their outcome into that
 * query, and what the hook returns is derived from it. Both run through one change runner, each
 * with a check that reads the preview again to tell whether the change took place. A first
 * publication ends by opening the share sheet.
 */
import { useQuery } from '@tanstack/react-query';
import type {
  HostAgentTemplatePreview,
  HostAgentTemplatePublication,
} from '#/contracts/marketplace/agent-template-publication';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { shareSheet } from '#/platform/share-sheet';
import { askFirst } from '#/shared/lib/ask-first';
import { LONG_WORK_MS } from '#/shared/lib/change-runner';
import { putAnswer } from '#/shared/lib/query-client';
import { READ_ANEW } from '#/shared/lib/query-states';
import { useChange } from '#/shared/lib/use-change';
import { useIsInFront } from '#/shared/lib/use-is-in-front';

type Publication = HostAgentTemplatePublication | null;

export type AgentPublishState = ReturnType<typeof useAgentPublish>;

/** The template that others can make the agent from, and its publication. */
export function useAgentPublish(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  enabled: boolean,
) {
  const { t } = useText();
  const actions = useMobileWorkspaceActions();
  const queryKey = queryKeys.agentRecord(useQueryScope(), serverId, agentId, 'publish');
  const preview = useQuery({
    queryKey,
    queryFn: () => actions.loadAgentTemplatePreview(agentId, serverId),
    enabled,
    ...READ_ANEW,
  });
  const { run, isBusy, isBusyWith } = useChange();
  const isInFront = useIsInFront();

  // Without a held preview there is nothing to merge into, so the updater then gives back the
  // empty value instead of a preview with only a publication.
  const show = (publication: Publication) =>
    putAnswer<HostAgentTemplatePreview>(queryKey, (held) => held && { ...held, publication });
  // With `throwOnError` a failed read rejects. Otherwise the refetch would resolve with the data
  // held before, and the checks below would take that for the server's word.
  const readPublication = async (): Promise<Publication> =>
    (await preview.refetch({ throwOnError: true })).data?.publication ?? null;

  // Null both while the preview has not been read and when the template is not published.
  const publication = preview.data?.publication ?? null;
  return {
    preview,
    publication,
    isBusy,
    pending: (['publish', 'unpublish'] as const).find(isBusyWith) ?? null,

    /** Once published, the template keeps its address and gets what the agent is now. */
    async publish(): Promise<void> {
      if (isBusy) return;
      // Filled by the change itself or by the check below, so the link is at hand whichever of
      // them settles it.
      let latest: Publication = null;
      const isPublished = await run(
        async () => {
          latest = await actions.publishAgentTemplate(agentId, serverId);
          await show(latest);
        },
        {
          about: 'publish',
          alert: publication
            ? 'mobile.agent.publish.updateFailed'
            : 'mobile.agent.publish.publishFailed',
          failed: 'mobile.agent.publish.failedBody',
          answerMs: LONG_WORK_MS,
          async hasHappened() {
            latest = await readPublication();
            // Compares with the publication of the render that started this. If that had
            // `publishedAt` 5, reading 5 again means no update and 6 means one; if there was none,
            // whatever publication is found counts.
            return latest !== null && latest.publishedAt !== publication?.publishedAt;
          },
        },
      );
      // `publication` is still the value from before the change, as this closure keeps it. So the
      // sheet opens after a first publication, not after an update, and not once the user has left
      // the page.
      if (isPublished && !publication && isInFront()) shareTemplate(latest);
    },

    async confirmUnpublish(): Promise<void> {
      const isSure = await askFirst({
        title: t('mobile.agent.publish.unpublishTitle'),
        body: t('mobile.agent.publish.unpublishBody'),
        yes: t('mobile.agent.publish.unpublish'),
      });
      if (!isSure) return;
      await run(
        async () => {
          await actions.unpublishAgentTemplate(agentId, serverId);
          await show(null);
        },
        {
          about: 'unpublish',
          alert: 'mobile.agent.publish.unpublishFailed',
          failed: 'mobile.agent.publish.failedBody',
          isGone: async () => (await readPublication()) === null,
        },
      );
    },
  };
}

/**
 * Does nothing for null, so a caller can pass on what it has without a check.
 */
export function shareTemplate(publication: Publication): void {
  // Who closes the sheet needs no word about it.
  if (publication) shareSheet.shareLink(publication.shareUrl).catch(() => {});
}
