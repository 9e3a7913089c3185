import type { MobileKey } from '#/i18n/mobile-translate';

/**
 * Why a page can't be used now: the user has left the server, it is away, it refuses the user or is too
 * old, its answer failed or tells that the thing is gone, or all that is still to come.
 */
export type Obstacle = 'left' | 'away' | 'refused' | 'failed' | 'gone' | 'loading';

/** What is known of the record or list that a page is about. */
export type DataState = 'ready' | 'loading' | 'failed' | 'gone';

/** The server can be told of changes. An answer that failed to come is no reason against that. */
export const canChange = (obstacle: Obstacle | null): boolean =>
  obstacle === null || obstacle === 'failed';

/** What a page has to show: a form with something unsaved in it is never taken away. */
export type PageContent = 'nothing' | 'list' | 'form' | 'unsaved form';

export type PageState = {
  /** What the page shows in place of its content. */
  instead: 'placeholders' | 'reason' | 'failure' | null;
  /** What stands above the content. */
  above: 'reason' | 'failure' | null;
};

const CONTENT: PageState = { instead: null, above: null };

export function pageState(obstacle: Obstacle | null, content: PageContent): PageState {
  const isForm = content === 'form' || content === 'unsaved form';
  switch (obstacle) {
    case null:
      return CONTENT;
    case 'loading':
      return content === 'nothing' ? { instead: 'placeholders', above: null } : CONTENT;
    case 'failed':
      if (content === 'nothing') return { instead: 'failure', above: null };
      return isForm ? CONTENT : { instead: null, above: 'failure' };
    case 'away':
      return content === 'nothing'
        ? { instead: 'reason', above: null }
        : { instead: null, above: 'reason' };
    default:
      return content === 'unsaved form'
        ? { instead: null, above: 'reason' }
        : { instead: 'reason', above: null };
  }
}

type Read<Data> = { data: Data | undefined; isError: boolean; isFetching: boolean };

/** What a read of the query library tells. `isThere` looks for the page's record in the answer. */
export function readState<Data>(
  { data, isError, isFetching }: Read<Data>,
  isThere: (data: Data) => boolean = () => true,
): DataState {
  if (data !== undefined && isThere(data)) return isError ? 'failed' : 'ready';
  // An answer of an earlier time does not know yet what was made since.
  if (isFetching) return 'loading';
  if (isError) return 'failed';
  return data === undefined ? 'loading' : 'gone';
}

/** What a page says in place of the general sentences. */
export type PageTexts = {
  [Reason in Exclude<Obstacle, 'loading'>]?: MobileKey;
} & {
  /** Above what is still shown while the server is away. */
  stale?: MobileKey;
};
