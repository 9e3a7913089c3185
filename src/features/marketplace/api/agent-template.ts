/*
 * Loads one shared agent template from the account service and offers it as a query. A 404 gets
 * its own error class, so that callers can tell a template that is no longer shared from a load
 * that failed.
 */
import { skipToken, useQuery } from '@tanstack/react-query';
import {
  type AgentTemplateDetail,
  decodeAgentTemplateDetail,
} from '#/contracts/marketplace/agent-template';
import { callAccountService } from '#/features/auth/api/mobile-auth/account-call';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { currentText } from '#/i18n/text-bundle';
import { READ_ANEW } from '#/shared/lib/query-states';

/** Whoever had shared it does so no longer. */
export class AgentTemplateNotFoundError extends Error {
  override readonly name = 'AgentTemplateNotFoundError';
  constructor() {
    super(currentText().t('mobile.link.template.notFound.description'));
  }
}

/** Reads an agent that somebody has shared. Anybody may, so no session goes along. */
export async function loadAgentTemplate(
  apiUrl: string,
  templateId: string,
  signal?: AbortSignal,
): Promise<AgentTemplateDetail> {
  const path = `/v1/agent-templates/${encodeURIComponent(templateId)}`;
  const { response, body } = await callAccountService({ apiUrl, path, signal });
  if (response.status === 404) throw new AgentTemplateNotFoundError();
  const template = response.ok ? decodeAgentTemplateDetail(body) : null;
  // Two cases end here: a status other than ok, where template is null, and a template with
  // another id than the one asked for.
  if (template?.id !== templateId) {
    throw new Error(currentText().t('mobile.link.template.error.loadFailed'));
  }
  return template;
}

export function useAgentTemplate(templateId: string | null) {
  const apiUrl = useMobileSession().session?.apiUrl;
  // Without an apiUrl or a templateId, skipToken keeps the query from running. The query's signal
  // goes along, so that a request can be cancelled.
  return useQuery({
    queryKey: queryKeys.agentTemplate(apiUrl ?? '', templateId ?? ''),
    queryFn:
      apiUrl !== undefined && templateId !== null
        ? ({ signal }) => loadAgentTemplate(apiUrl, templateId, signal)
        : skipToken,
    ...READ_ANEW,
  });
}
