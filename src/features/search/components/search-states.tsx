import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { useAwayText } from '#/shared/lib/away-text';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { LoadFailedNote } from '#/ui/blocks/load-failed-note';
import { EmptyState, ErrorState, Loading } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import type { useSearch } from '../model/use-search';

/** Why nothing but what the phone holds is found. */
export function SearchAway({ serverName }: { serverName: string | null }) {
  const { t } = useText();
  const awayText = useAwayText();
  const { refreshServers } = useMobileWorkspaceActions();
  if (serverName !== null) {
    return <Note tone="warn">{awayText('mobile.search.away', { server: serverName })}</Note>;
  }
  return (
    <LoadFailedNote text={t('mobile.agent.home.serversFailedBody')} onRetry={refreshServers} />
  );
}

type Props = {
  search: ReturnType<typeof useSearch>;
  isTyped: boolean;
  onClearFilter: () => void;
};

/** What stands below the results, or in their place. */
export function SearchRest({ search, isTyped, onClearFilter }: Props) {
  const { t } = useText();
  const { view, filter, isAway, retry, showMore } = search;
  const { state, loading, failed, canLoadMore } = view;
  if (loading) return <Loading label={t('mobile.search.loading')} />;
  if (failed) {
    // Above the results stands why, and all goes on by itself.
    if (isAway) return null;
    const title = t('mobile.search.failedTitle');
    const message = state === 'error' ? `${title}. ${t('mobile.search.errorBody')}` : title;
    return <ErrorState message={message} onRetry={retry} />;
  }
  if (canLoadMore) {
    const label = filter === 'files' ? 'mobile.search.showMoreFiles' : 'mobile.search.showMore';
    return (
      <HStack justify="center" pt="l">
        <Button label={t(label)} onPress={showMore} />
      </HStack>
    );
  }
  if (state === 'hint') {
    return (
      <EmptyState
        glyph={GLYPHS.search}
        title={t('mobile.search.hintTitle')}
        body={t('mobile.search.hintBody')}
      />
    );
  }
  // Above stands that the servers could not be told.
  const isUnknown = isAway && search.serverName === null && !isTyped;
  if (state !== 'empty' || isUnknown) return null;
  return (
    <EmptyState
      glyph={GLYPHS.search}
      title={t('mobile.search.emptyTitle')}
      body={isTyped ? t('mobile.search.emptyBody') : undefined}
      action={t('mobile.search.clearFilter')}
      onAction={filter === 'all' ? undefined : onClearFilter}
    />
  );
}
