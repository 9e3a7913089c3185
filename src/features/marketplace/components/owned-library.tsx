/*
 * Lists the products an account has bought, each with links to the listings it contains. The
 * purchases are read without a server; the active server only gives the subtitle and goes into the
 * links, as the place to install to. Each link carries the version of the item, which makes the
 * listing page it opens a pinned one. Titles, names and descriptions pass through helpers before
 * display, since they are text written by others.
 */
import type { OwnedStoreProduct, StoreIncludedItem } from '#/contracts/marketplace-commerce';
import { foreignLabel, showHiddenSigns } from '#/features/message-content/model/hidden-signs';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { readState } from '#/features/pages/model/page-state';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { useText } from '#/i18n/text-bundle';
import { LinkRow } from '#/ui/blocks/link-row';
import { Footnote, List, Paragraph, Row, SectionLabel } from '#/ui/blocks/list';
import { EmptyState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useOwnedProducts } from '../api/owned-products';
import { givenName } from '../model/marketplace-listing';

/**
 * The limit handed to foreignLabel together with a product's title; the description below gets no
 * such limit.
 */
const LONGEST_TITLE = 160;

/** What the account has bought in the marketplace, whether or not a server is there. */
export function OwnedLibraryScreen() {
  const { t } = useText();
  const serverId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  // May be undefined, in which case just the subtitle is missing and the purchases still show.
  const server = useServer(serverId);
  const owned = useOwnedProducts();
  const { data: purchases, refetch } = owned;
  // Any state but "ready" is handed to the page as its obstacle, and the failed one gets a text of
  // its own.
  const state = readState(owned);
  // The body depends on the purchases rather than on the state, so an empty array shows the empty
  // state while undefined shows nothing. A purchase's key needs both ids: one order can hold
  // several products, and one product can be in several orders.
  return (
    <SettingsPage
      title={t('mobile.personal.owned')}
      subtitle={server?.name}
      obstacle={state === 'ready' ? null : state}
      texts={{ failed: 'mobile.personal.owned.failed' }}
      onRefresh={refetch}
    >
      {purchases && (
        <>
          <Paragraph>{t('mobile.personal.owned.body')}</Paragraph>
          {purchases.length === 0 && (
            <EmptyState glyph={GLYPHS.books} title={t('mobile.personal.owned.empty')} />
          )}
          {purchases.map((purchase) => (
            <OwnedProduct
              key={`${purchase.orderId} ${purchase.product.id}`}
              purchase={purchase}
              serverId={serverId}
            />
          ))}
        </>
      )}
    </SettingsPage>
  );
}

type OwnedProductProps = {
  purchase: OwnedStoreProduct;
  /** What was bought can be added to it. */
  serverId: string;
};

function OwnedProduct({ purchase, serverId }: OwnedProductProps) {
  const { t } = useText();
  const { title, description, includedItems } = purchase.product;
  // A product without items still gets its heading, with a row saying it is unavailable. An item's
  // key includes its version, so the same listing bought in two versions makes two rows. The slug
  // goes into the link only if the item has one.
  return (
    <>
      <SectionLabel title={foreignLabel(title, LONGEST_TITLE)} />
      <List>
        {includedItems.length === 0 && <Row wrap title={t('mobile.personal.owned.unavailable')} />}
        {includedItems.map((item) => (
          <LinkRow
            key={`${item.kind} ${item.listingId} ${item.versionId}`}
            title={givenName(item.name)}
            href={{ pathname: '/marketplace-listing', params: listingParams(item, serverId) }}
          />
        ))}
      </List>
      {description !== '' && <Footnote>{showHiddenSigns(description)}</Footnote>}
    </>
  );
}

/** With its version, the page of a listing offers just what was bought. */
const listingParams = (
  { kind, listingId: id, versionId, name, slug }: StoreIncludedItem,
  serverId: string,
) => ({ serverId, kind, id, versionId, name, ...(slug && { slug }) });
