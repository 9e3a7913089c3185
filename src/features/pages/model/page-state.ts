import { canAdministerServer } from '#/contracts/hosts/team-roles';
import type { MobileKey } from '#/i18n/mobile-translate';

/**
 * Why a page can't be used now: the user has left the server, it is away, it refuses the user or is too
 * old, its answer failed or tells that the thing is gone, or all that is still to come.
 */
export type Obstacle = 'left' | 'away' | 'refused' | 'failed' | 'gone' | 'loading';

/** The server can be told of changes: that the last read has failed is no reason against it. */
export const canChange = (obstacle: Obstacle | null): boolean =>
  obstacle === null || obstacle === 'failed';

/**
 * A pull on the page may bring something new. A read would wait for a server that is away, and one that refuses the
 * user need not be asked. One that is still being connected would be taken for too old, as it has told nothing yet.
 */
export const canReadAgain = (obstacle: Obstacle | null): boolean =>
  canChange(obstacle) || obstacle === 'gone';

/** What a page has to show. What is kept stays even when its record goes, such as a form with unsaved text. */
export type PageContent = 'nothing' | 'list' | 'kept list' | 'form' | 'kept form';

export type PageState = {
  /** Stands in place of the content. */
  instead: 'placeholders' | 'reason' | 'failure' | null;
  /** Stands above the content. */
  above: 'reason' | 'failure' | null;
};

export function pageState(obstacle: Obstacle | null, content: PageContent): PageState {
  const isThere = content !== 'nothing';
  const instead = (sign: PageState['instead']): PageState => ({ instead: sign, above: null });
  const above = (sign: PageState['above']): PageState => ({ instead: null, above: sign });
  switch (obstacle) {
    case null:
      return above(null);
    case 'loading':
      return isThere ? above(null) : instead('placeholders');
    case 'failed':
      if (!isThere) return instead('failure');
      return above(content.endsWith('list') ? 'failure' : null);
    case 'away':
      return isThere ? above('reason') : instead('reason');
    default:
      return content.startsWith('kept') ? above('reason') : instead('reason');
  }
}

/** What is known of the record or list that a page is about. */
export type DataState = 'ready' | 'loading' | 'failed' | 'gone';

type Read<Data> = { data: Data | undefined; isError: boolean; isFetching: boolean };

/** How a read of the query library stands. `isThere` looks for the page's own record in the answer. */
export function readState<Data>(
  { data, isError, isFetching }: Read<Data>,
  isThere: (data: Data) => boolean = () => true,
): DataState {
  if (data !== undefined && isThere(data)) return isError ? 'failed' : 'ready';
  // An answer of an earlier time knows nothing of what was made since.
  if (isFetching) return 'loading';
  if (isError) return 'failed';
  return data === undefined ? 'loading' : 'gone';
}

/** How all of it stands, for a page that reads several things. */
export const stateOfAll = (states: readonly DataState[]): DataState =>
  (['loading', 'gone', 'failed'] as const).find((state) => states.includes(state)) ?? 'ready';

/** What a page says in place of the general sentences. */
export type PageTexts = {
  [Reason in Exclude<Obstacle, 'loading'>]?: MobileKey;
} & {
  /** Above what is still shown while the server is away. */
  stale?: MobileKey;
};

const GENERAL_TEXTS = {
  left: 'mobile.server.unavailable',
  refused: 'mobile.page.refused',
  failed: 'mobile.page.failed',
  gone: 'mobile.page.gone',
} as const satisfies PageTexts;

type Place = {
  /** The account service wakes the server. */
  isStarting?: boolean;
  /** Something is still shown beneath: rows, or a form. */
  above?: 'list' | 'form';
};

/** What a page says of its obstacle, as long as the phone has a network. */
export function reasonText(
  obstacle: Exclude<Obstacle, 'loading'>,
  texts: PageTexts,
  { isStarting, above }: Place,
): MobileKey {
  if (obstacle !== 'away') return texts[obstacle] ?? GENERAL_TEXTS[obstacle];
  if (isStarting) return 'mobile.home.link.starting';
  if (!above) return texts.away ?? 'mobile.page.away';
  if (texts.stale) return texts.stale;
  return above === 'form'
    ? 'mobile.agent.info.reconnectToSave'
    : 'mobile.computer.settings.offline';
}

/** Why a page of owners and admins refuses the user: for the role, or because the server is too old for it. */
export const adminRefusal = (role: unknown, tooOld: MobileKey): MobileKey =>
  canAdministerServer(role) ? tooOld : 'mobile.page.adminsOnly';
