import { useText } from '#/i18n/text-bundle';
import { Button, EmptyState, ErrorState, HStack, Loading } from '#/ui';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { useSearch } from '../model/use-search';

type Props = { search: ReturnType<typeof useSearch>; onClearFilter: () => void };

/** What stands below the results, or in their place. */
export function SearchRest({ search, onClearFilter }: Props) {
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
  if (state !== 'empty') return null;
  return (
    <EmptyState
      glyph={GLYPHS.search}
      title={t('mobile.search.emptyTitle')}
      body={t('mobile.search.emptyBody')}
      action={t('mobile.search.clearFilter')}
      onAction={filter === 'all' ? undefined : onClearFilter}
    />
  );
}
