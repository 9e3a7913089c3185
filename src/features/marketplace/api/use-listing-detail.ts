import { skipToken, useQuery } from '@tanstack/react-query';
import { useMobileSession, useQueryScope } from '#/features/auth/model/mobile-session';
import {
  type ListingRead,
  loadMarketplaceAgent,
  loadMarketplaceSkill,
} from './marketplace-catalog';

type Wanted = {
  id: string;
  /** This very version; without one, the latest. */
  versionId: string | null;
};

/** What the marketplace tells of one entry, read with the session: some are not there for everybody. */
function useListingDetail<Detail>(
  key: readonly string[],
  { versionId }: Wanted,
  load: (apiUrl: string, read: ListingRead) => Promise<Detail>,
) {
  const { session } = useMobileSession();
  return useQuery({
    queryKey: ['marketplace-detail', ...useQueryScope(), ...key],
    queryFn: session
      ? ({ signal }) => {
          const { apiUrl, sessionToken } = session;
          return load(apiUrl, { signal, sessionToken, ...(versionId && { versionId }) });
        }
      : skipToken,
    retry: false,
  });
}

export const useMarketplaceAgent = (wanted: Wanted) =>
  useListingDetail(['agent', wanted.id, wanted.versionId ?? 'current'], wanted, (apiUrl, read) =>
    loadMarketplaceAgent(apiUrl, wanted.id, read),
  );

export const useMarketplaceSkill = ({
  bySlug = false,
  ...wanted
}: Wanted & {
  /** The id is a slug, as in links. */
  bySlug?: boolean;
}) =>
  useListingDetail(
    ['skill', wanted.id, wanted.versionId ?? 'current', bySlug ? '1' : 'id'],
    wanted,
    (apiUrl, read) => loadMarketplaceSkill(apiUrl, wanted.id, { ...read, bySlug }),
  );
