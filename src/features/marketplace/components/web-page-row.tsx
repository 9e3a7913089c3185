import { systemBrowser } from '#/platform/system-browser';
import { LinkRow, type LinkRowProps } from '#/ui/blocks/link-row';

/** Leads to a page on the web that only tells more: where it can't be opened, nothing is lost. */
export const WebPageRow = ({ url, ...row }: LinkRowProps & { url: string }) => (
  <LinkRow {...row} onPress={() => void systemBrowser.open(url).catch(() => {})} />
);
