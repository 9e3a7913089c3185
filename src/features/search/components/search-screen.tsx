import { useState } from 'react';
import { useText } from '#/i18n/text-bundle';
import { goBack } from '#/shared/lib/go-back';
import { haptics } from '#/shared/lib/haptics';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { ChipTabs } from '#/ui/blocks/chip-tabs';
import { SectionLabel } from '#/ui/blocks/list';
import { ListCell } from '#/ui/blocks/list-cell';
import { PulledList } from '#/ui/blocks/pulled-list';
import { IconButton, Screen } from '#/ui/blocks/screen-frame';
import { SearchField } from '#/ui/blocks/search-field';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box, HStack } from '#/ui/primitives/box';
import { SPACE } from '#/ui/tokens';
import { SEARCH_FILTER_LABELS } from '../model/mobile-search';
import { type SearchLine, searchLines } from '../model/search-lines';
import type { MobileSearchFilter } from '../model/search-types';
import { useSearch } from '../model/use-search';
import { SearchResultRow } from './search-result-row';
import { SearchAway, SearchRest } from './search-states';

const ESTIMATED_ROW = 64;

/** Finds what the active server holds, and pages of the settings. */
export function SearchScreen() {
  const { t } = useText();
  const [query, setQuery] = useState('');
  const [chosen, setChosen] = useState<MobileSearchFilter>('all');
  const search = useSearch(query, chosen);
  const { serverId, filters, filter, view } = search;
  const { refreshing, refresh } = useRefreshing(search.refresh);
  const choose = (next: MobileSearchFilter) => {
    if (next === filter || !filters.includes(next)) return;
    haptics.selection();
    setChosen(next);
  };

  return (
    <Screen
      scroll={false}
      header={
        <>
          <HStack style={{ paddingLeft: SPACE.s }}>
            <IconButton
              glyph={GLYPHS.chevronLeft}
              label={t('mobile.search.close')}
              onPress={goBack}
            />
            <Box flex={1}>
              <SearchField
                autoFocus
                placeholder={t('mobile.home.search.placeholder')}
                value={query}
                onChangeText={setQuery}
              />
            </Box>
          </HStack>
          <ChipTabs
            items={filters.map((key) => ({ key, label: t(SEARCH_FILTER_LABELS[key]) }))}
            value={filter}
            onChange={choose}
          />
        </>
      }
    >
      <PulledList
        // Another filter begins at its top.
        key={filter}
        refreshing={refreshing}
        onRefresh={refresh}
        data={searchLines(view.sections)}
        keyExtractor={({ key }) => key}
        getItemType={(line) => (line.kind === 'result' ? line.result.kind : line.kind)}
        extraData={query}
        renderItem={({ item }) => (
          <Line line={item} query={query} serverId={serverId} onSeeAll={choose} />
        )}
        recycleItems
        estimatedItemSize={ESTIMATED_ROW}
        header={<Box>{search.isAway && <SearchAway serverName={search.serverName} />}</Box>}
        footer={
          <SearchRest
            search={search}
            isTyped={query.trim() !== ''}
            onClearFilter={() => choose('all')}
          />
        }
      />
    </Screen>
  );
}

type LineProps = {
  line: SearchLine;
  query: string;
  serverId: string;
  onSeeAll: (filter: MobileSearchFilter) => void;
};

function Line({ line, query, serverId, onSeeAll }: LineProps) {
  const { t } = useText();
  if (line.kind === 'result') {
    return (
      <ListCell first={line.first} last={line.last}>
        <SearchResultRow result={line.result} query={query} serverId={serverId} />
      </ListCell>
    );
  }
  return (
    <SectionLabel
      title={t(SEARCH_FILTER_LABELS[line.section])}
      right={line.more ? t('mobile.search.seeAll') : undefined}
      onPressRight={() => onSeeAll(line.section)}
    />
  );
}
