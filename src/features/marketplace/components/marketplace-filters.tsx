/*
 * Two controls that edit one marketplace filter held by the parent: a search field with chips for
 * kind and installed state, and a strip of category chips. Neither keeps state. Each press passes
 * a whole new filter to onFilter, copied from the current one with a single field changed, so the
 * other choices survive.
 */
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { ChipTabs } from '#/ui/blocks/chip-tabs';
import { Chip, Chips } from '#/ui/blocks/controls';
import { SearchField } from '#/ui/blocks/search-field';
import {
  CATEGORY_LABELS,
  KIND_LABELS,
  MARKETPLACE_CATEGORIES,
  MARKETPLACE_KINDS,
  type MarketplaceFilter,
} from '../model/marketplace-listing';

type FilterProps = {
  filter: MarketplaceFilter;
  onFilter: (filter: MarketplaceFilter) => void;
};

type SearchPanelProps = FilterProps & { query: string; onQuery: (query: string) => void };

export function SearchPanel({ query, onQuery, filter, onFilter }: SearchPanelProps) {
  const { t } = useText();
  // A kind of null means all kinds. Pressing the chip of the current kind sets null again, so
  // "skill" pressed twice ends at all kinds.
  const { kind, installed } = filter;
  const toneOf = (isOn: boolean) => (isOn ? 'on' : 'default');
  return (
    <>
      <SearchField
        autoFocus
        label={t('mobile.marketplace.search.placeholder')}
        value={query}
        onChangeText={onQuery}
      />
      <Chips>
        <Chip
          label={t('mobile.marketplace.filter.allKinds')}
          tone={toneOf(kind === null)}
          onPress={() => onFilter({ ...filter, kind: null })}
        />
        {MARKETPLACE_KINDS.map((one) => (
          <Chip
            key={one}
            label={t(KIND_LABELS[one])}
            tone={toneOf(kind === one)}
            onPress={() => onFilter({ ...filter, kind: kind === one ? null : one })}
          />
        ))}
        <Chip
          label={t('mobile.marketplace.filter.installed')}
          tone={toneOf(installed)}
          onPress={() => onFilter({ ...filter, installed: !installed })}
        />
      </Chips>
    </>
  );
}

/**
 * Chip tabs need a key for each item, while the filter says "no category" with null; this key
 * stands for that null and must not equal a real category.
 */
const ALL = 'all';

export function CategoryChips({ filter, onFilter }: FilterProps) {
  const { t } = useText();
  return (
    <ChipTabs
      items={[
        { key: ALL, label: t('mobile.more.market.all') },
        ...MARKETPLACE_CATEGORIES.map((key) => ({ key, label: t(CATEGORY_LABELS[key]) })),
      ]}
      value={filter.category ?? ALL}
      onChange={(key) => {
        if (key !== ALL) haptics.selection();
        // Both the "all" chip and the category already chosen give null, so choosing "design"
        // while it is on turns it off.
        onFilter({ ...filter, category: key === ALL || key === filter.category ? null : key });
      }}
    />
  );
}
