import type { ReactNode } from 'react';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { LoadFailedNote } from '#/ui/blocks/load-failed-note';
import { Skeleton } from '#/ui/blocks/skeleton';
import { ErrorState } from '#/ui/blocks/states';
import { readState } from '../model/page-state';

export type SectionRead<Data> = {
  data: Data | undefined;
  isError: boolean;
  isFetching: boolean;
  refetch: () => Promise<unknown>;
};

type Props<Data> = {
  read: SectionRead<Data>;
  /** The server can be asked now. */
  available: boolean;
  failed: MobileKey;
  /** What the read has failed with. It is told in place of that sentence, if it says something to people. */
  cause?: unknown;
  /** So many placeholders stand for what is still to come. */
  rows?: number;
  children: (data: Data) => ReactNode;
};

/** One of several things on a page, each read by itself. The page says when the server is away. */
export function ReadSection<Data>({
  read,
  available,
  failed,
  cause,
  rows = 3,
  children,
}: Props<Data>) {
  const { t, errorMessage } = useText();
  const failure = errorMessage(cause, t(failed));
  const { data, refetch } = read;
  const hasFailed = readState(read) === 'failed';
  if (data === undefined) {
    if (!available) return null;
    if (!hasFailed) return <Skeleton rows={rows} />;
    return <ErrorState message={failure} onRetry={() => refetch()} />;
  }
  return (
    <>
      {hasFailed && available && <LoadFailedNote text={failure} onRetry={() => refetch()} />}
      {children(data)}
    </>
  );
}
