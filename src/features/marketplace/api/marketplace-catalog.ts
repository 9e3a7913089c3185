/*
 * Reads skills, agents and agent templates from the account service and turns each answer into a
 * decoded value. The catalog holds lazy Effects over a request function that is passed in, so
 * nothing is sent until one is run; `catalogFor` supplies the real request, and the exported list
 * and load functions run the Effects as promises. Lists go out without a session token, while the
 * load functions pass one on if they were given it. A detail asked for by version is compared with
 * the request before it is handed out.
 */
import * as Data from 'effect/Data';
import * as Effect from 'effect/Effect';
import { decodeAgentTemplateDetail } from '#/contracts/marketplace/agent-template';
import {
  decodeMarketplaceAgentDetail,
  decodeMarketplaceAgentPage,
  type MarketplaceAgentDetail,
  type MarketplaceAgentPage,
} from '#/contracts/marketplace/marketplace-agents';
import {
  decodeMarketplaceSkillDetail,
  decodeMarketplaceSkillPage,
  type MarketplaceQuery,
  type MarketplaceSkillDetail,
  type MarketplaceSkillPage,
  marketplaceQueryParams,
} from '#/contracts/marketplace/marketplace-skills';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import { bearer, callAccountService } from '#/features/auth/api/mobile-auth/account-call';
import { currentText } from '#/i18n/text-bundle';
import { userErrorMessage } from '#/i18n/user-error-message';
import type { SourceKey } from '#/source-texts/en';
import { sourceText } from '#/source-texts/source-text';
import { runTeamEffect } from '#/team-client/directory/run-team-effect';

/** How many entries are asked for at once. */
export const MARKETPLACE_PAGE_SIZE = 50;

/** Its message is for people. */
export class MarketplaceCatalogError extends Data.TaggedError('MarketplaceCatalogError')<{
  readonly message: string;
}> {}

/**
 * The body stays `unknown` until a decoder has looked at it; of the response itself, only `ok`
 * matters here.
 */
type CatalogAnswer = { response: { ok: boolean }; body: unknown };
type CatalogFetch = (
  path: string,
  options: { headers: Record<string, string>; signal: AbortSignal },
) => Promise<CatalogAnswer>;

export type MarketplaceCatalog = ReturnType<typeof createMarketplaceCatalog>;

/** What creators offer, as the account service tells it. Servers have no part in this. */
export function createMarketplaceCatalog(request: CatalogFetch) {
  // Every entry of the catalog goes through here, so a rejected request, a refused answer and a
  // decoder that throws all end as the same MarketplaceCatalogError. `failure` names the text for
  // it.
  const read = <Value>(
    path: string,
    decode: Decoder<Value>,
    failure: SourceKey = 'error.marketplace.catalogLoadFailed',
  ) =>
    Effect.tryPromise({
      // The signal comes from Effect and is aborted when the running Effect is interrupted, which
      // is how a caller's abort can reach the request.
      async try(signal) {
        const headers = { accept: 'application/json' };
        const { response, body } = await request(path, { headers, signal });
        // Thrown inside `try`, so `catch` below turns it into the tagged error. The body of a
        // refused answer is never decoded.
        if (!response.ok) throw new Error(sourceText(failure));
        return decode(body);
      },
      catch: (error) =>
        new MarketplaceCatalogError({ message: userErrorMessage(error, sourceText(failure)) }),
    }).pipe(Effect.withSpan('MarketplaceCatalog.read'));

  return {
    skills: {
      // A plain template, not `address`, which would encode the separators of the finished query
      // string too.
      list: (query: MarketplaceQuery) =>
        read(`/v1/skills/?${marketplaceQueryParams(query)}`, decodeMarketplaceSkillPage),
      // Ids and slugs are encoded one by one: `a/b` is asked for as `/v1/skills/a%2Fb`, still a
      // single path segment.
      get: (id: string) => read(address`/v1/skills/${id}`, decodeMarketplaceSkillDetail),
      getVersion: (id: string, versionId: string) =>
        read(address`/v1/skills/${id}/versions/${versionId}`, decodeMarketplaceSkillDetail),
      getBySlug: (slug: string) =>
        read(address`/v1/skills/slug/${slug}`, decodeMarketplaceSkillDetail),
    },
    agents: {
      list: (query: MarketplaceQuery) =>
        read(
          `/v1/marketplace/agents/?${marketplaceQueryParams(query)}`,
          decodeMarketplaceAgentPage,
        ),
      get: (id: string) =>
        read(address`/v1/marketplace/agents/${id}`, decodeMarketplaceAgentDetail),
      getVersion: (id: string, versionId: string) =>
        read(
          address`/v1/marketplace/agents/${id}/versions/${versionId}`,
          decodeMarketplaceAgentDetail,
        ),
      getListing: (id: string) =>
        read(address`/v1/marketplace/agents/${id}/listing`, decodeMarketplaceAgentDetail),
    },
    templates: {
      get: (id: string) =>
        read(
          address`/v1/agent-templates/${id}`,
          decodeAgentTemplateDetail,
          'error.marketplace.templateUnreadable',
        ),
    },
  };
}

/** A path whose values can't change where it leads. */
const address = (texts: TemplateStringsArray, ...values: string[]) =>
  String.raw({ raw: texts }, ...values.map(encodeURIComponent));

/** Lists are the same for everybody: only single entries are read with a session. */
export const catalogFor = (apiUrl: string, sessionToken?: string): MarketplaceCatalog =>
  createMarketplaceCatalog((path, { headers, signal }) =>
    callAccountService({
      path,
      apiUrl,
      headers: { ...headers, ...(sessionToken && bearer({ apiUrl, sessionToken })) },
      signal,
    }),
  );

export const listMarketplaceAgents = (
  apiUrl: string,
  query: MarketplaceQuery,
  signal?: AbortSignal,
): Promise<MarketplaceAgentPage> => runTeamEffect(catalogFor(apiUrl).agents.list(query), signal);

export const listMarketplaceSkills = (
  apiUrl: string,
  query: MarketplaceQuery,
  signal?: AbortSignal,
): Promise<MarketplaceSkillPage> => runTeamEffect(catalogFor(apiUrl).skills.list(query), signal);

export type ListingRead = {
  signal?: AbortSignal;
  sessionToken?: string;
  /** This very version; without one, the latest. */
  versionId?: string;
};

/**
 * Without a version, the answer is returned as it came; with one, it has to pass `checked`. An
 * empty `versionId` counts as none.
 */
export async function loadMarketplaceAgent(
  apiUrl: string,
  id: string,
  { signal, sessionToken, versionId }: ListingRead = {},
): Promise<MarketplaceAgentDetail> {
  const { agents } = catalogFor(apiUrl, sessionToken);
  if (!versionId) return runTeamEffect(agents.get(id), signal);
  return checked(await runTeamEffect(agents.getVersion(id, versionId), signal), id, versionId);
}

/**
 * By slug and version together this takes two requests: the first finds the id for the slug, the
 * second reads the version by that id. The inner call leaves out `bySlug`, so it goes no deeper
 * than once.
 */
export async function loadMarketplaceSkill(
  apiUrl: string,
  /** Its slug, where it is read by that. */
  id: string,
  { signal, sessionToken, versionId, bySlug = false }: ListingRead & { bySlug?: boolean } = {},
): Promise<MarketplaceSkillDetail> {
  const { skills } = catalogFor(apiUrl, sessionToken);
  if (bySlug) {
    const skill = await runTeamEffect(skills.getBySlug(id), signal);
    // Versions are known by the id alone.
    return versionId
      ? loadMarketplaceSkill(apiUrl, skill.id, { signal, sessionToken, versionId })
      : skill;
  }
  if (!versionId) return runTeamEffect(skills.get(id), signal);
  // `id` must be the real id here, since `checked` compares it with the one in the answer; a slug
  // would be turned down unless both were equal.
  return checked(await runTeamEffect(skills.getVersion(id, versionId), signal), id, versionId);
}

/** Whoever has bought a version gets that one or none. */
function checked<Detail extends { id: string; versionId: string }>(
  detail: Detail,
  id: string,
  versionId: string,
): Detail {
  // Both must match. If version `v2` was asked for and the answer holds `v3`, this throws rather
  // than show the other version, even though the id is right.
  if (detail.id !== id || detail.versionId !== versionId) {
    throw new Error(currentText().t('mobile.marketplace.loadFailed'));
  }
  return detail;
}
