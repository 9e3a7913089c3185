/*
 * Shows one marketplace listing as a row or a picture, and words the small facts beside it. Icons
 * come from two lookup tables, one for categories and one for kinds. The install count is worded
 * in a single helper that the subtitle and the row share, so both leave it out for apps. The row
 * fetches nothing itself: whether the listing is installed, and what a press does, come in as
 * props.
 */
import { memo } from 'react';
import type { SkillCategory } from '#/contracts/marketplace/skills';
import { useText } from '#/i18n/text-bundle';
import { Avatar } from '#/ui/avatars/avatar';
import { QuobaAvatarThumbnail } from '#/ui/avatars/quoba-avatar';
import { Chip } from '#/ui/blocks/controls';
import { Row } from '#/ui/blocks/list';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import {
  CATEGORY_LABELS,
  type MarketplaceKind,
  type MarketplaceListing,
} from '../model/marketplace-listing';

/**
 * The Record type makes the compiler ask for a glyph whenever a category is added to
 * SkillCategory.
 */
const CATEGORY_GLYPHS: Readonly<Record<SkillCategory, IconGlyph>> = {
  coding: GLYPHS.code,
  design: GLYPHS.brush,
  'data-analytics': GLYPHS.chartBar,
  documents: GLYPHS.files,
  productivity: GLYPHS.briefcase,
  research: GLYPHS.search,
  automation: GLYPHS.gears,
  other: GLYPHS.layers,
};

const KIND_GLYPHS: Readonly<Record<MarketplaceKind, IconGlyph>> = {
  agent: GLYPHS.user4,
  app: GLYPHS.plug,
  skill: GLYPHS.lightning,
};

/**
 * A category wins over the kind: a skill in "coding" gets the code glyph, while one without a
 * category falls back to the lightning of its kind.
 */
export const listingGlyph = ({ category, kind }: MarketplaceListing): IconGlyph =>
  category ? CATEGORY_GLYPHS[category] : KIND_GLYPHS[kind];

/** How often a listing has been installed; nobody counts that of apps. */
export function useInstallsText(): (listing: MarketplaceListing) => string | undefined {
  const { t, format } = useText();
  // Hands back a plain function, so one hook call can word many listings, even inside a loop or
  // callback where hooks aren't allowed.
  return (listing) =>
    listing.kind === 'app'
      ? undefined
      : t('mobile.marketplace.overview.installs', { installs: format.compact(listing.installs) });
}

/** Category, installs and creator in one line. */
export function useListingSubtitle(): (listing: MarketplaceListing) => string {
  const { t } = useText();
  const installsText = useInstallsText();
  // Missing parts are dropped before joining, so no stray dot is left: an app without a category
  // shows its creator alone.
  return (listing) =>
    [
      listing.category && t(CATEGORY_LABELS[listing.category]),
      installsText(listing),
      t('mobile.marketplace.listing.creator', { name: listing.creatorName }),
    ]
      .filter(Boolean)
      .join(' · ');
}

export function ListingAvatar({ listing, size }: { listing: MarketplaceListing; size: number }) {
  const { kind, id, name, imageUrl } = listing;
  // Only an agent without a picture is drawn from its seed and hue; an agent with one takes the
  // common path below.
  if (kind === 'agent' && imageUrl === null) {
    return <QuobaAvatarThumbnail seed={listing.avatarSeed} hue={listing.avatarHue} size={size} />;
  }
  return <Avatar label={name} id={id} size={size} imageUri={imageUrl ?? undefined} />;
}

export type ListingRowProps = {
  listing: MarketplaceListing;
  installed: boolean;
  onOpen: (listing: MarketplaceListing) => void;
};

/**
 * memo compares props shallowly, so a row skips rendering only while listing, installed and onOpen
 * all keep their identity.
 */
export const ListingRow = memo(function ListingRow({
  listing,
  installed,
  onOpen,
}: ListingRowProps) {
  const { t } = useText();
  const installsText = useInstallsText();
  const { name, description } = listing;
  return (
    <Row
      leading={<IconTile glyph={listingGlyph(listing)} />}
      title={name}
      subtitle={description}
      meta={installed ? undefined : installsText(listing)}
      trailing={installed && <Chip label={t('mobile.marketplace.installed')} tone="ok" />}
      stacks
      wrap={2}
      accessibilityLabel={installed ? t('mobile.marketplace.row.installed', { name }) : name}
      onPress={() => onOpen(listing)}
    />
  );
});
