import type { ComponentProps } from 'react';
import { showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useText } from '#/i18n/text-bundle';
import { Note, ProfileHeader } from '#/ui/blocks/cards';
import { List, Paragraph, Row } from '#/ui/blocks/list';
import { Header, InSight } from '#/ui/blocks/screen-frame';
import { CATEGORY_LABELS, type MarketplaceListing } from '../model/marketplace-listing';
import { ListingAvatar, useListingSubtitle } from './listing-row';

const AVATAR_SIZE = 76;

type HeaderProps = Pick<ComponentProps<typeof Header>, 'title' | 'right'> & { serverId: string };

/** Names the server that would get what the page offers: users may have several. */
export function ListingHeader({ serverId, title, right }: HeaderProps) {
  const server = useServer(serverId);
  // A link names no listing: until that has come, the server would stand there in its place.
  return <Header title={title} subtitle={title && server?.name} back right={right} />;
}

type Facts = {
  installs: number;
  version: number;
  /** As the account service writes it. */
  updatedAt: string;
};

export type ListingIntroProps = {
  listing: MarketplaceListing;
  description?: string;
  facts?: Facts;
};

/** What the page of each listing begins with. */
export function ListingIntro({ listing, description, facts }: ListingIntroProps) {
  const subtitle = useListingSubtitle();
  return (
    <>
      <ProfileHeader
        avatar={<ListingAvatar listing={listing} size={AVATAR_SIZE} />}
        title={listing.name}
        subtitle={subtitle(listing)}
      />
      {description ? <Paragraph>{showHiddenSigns(description)}</Paragraph> : null}
      {facts && <CatalogFacts listing={listing} {...facts} />}
    </>
  );
}

export function CatalogFacts({
  listing: { category },
  installs,
  version,
  updatedAt,
}: Facts & { listing: MarketplaceListing }) {
  const { t, format } = useText();
  const updated = format.date(Date.parse(updatedAt), { dateStyle: 'medium' });
  return (
    <List>
      <Row title={t('mobile.marketplace.facts.installs')} meta={format.compact(installs)} />
      {category && (
        <Row title={t('mobile.marketplace.facts.category')} meta={t(CATEGORY_LABELS[category])} />
      )}
      <Row title={t('mobile.marketplace.facts.version')} meta={format.number(version)} />
      {updated !== '' && <Row title={t('mobile.marketplace.facts.updated')} meta={updated} />}
    </List>
  );
}

/** Why something on the page went wrong, if it did. Stands in the body of its `Screen`, in no other view. */
export const ErrorNote = ({ error }: { error: string | null }) =>
  error ? (
    <InSight>
      <Note tone="bad">{error}</Note>
    </InSight>
  ) : null;
