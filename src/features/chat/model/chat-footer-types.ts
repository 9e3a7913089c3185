import type { ReactNode } from 'react';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { ChatSelection } from '#/features/composer/model/composer-types';
import type { ChatQueueChip } from '#/features/queue/model/queue-types';
import type { ShownRequests } from '#/features/requests/model/request-types';

/** What stands below the messages of a chat. An empty text is as good as none. */
export type ChatFooterProps = ShownRequests & {
  offlineNote?: string;
  /** Absent where the live browser can't be shown. */
  openBrowser?: (request: BrowserTakeoverRequest) => void;
  /** What went wrong last. */
  error?: string;
  queue?: ChatQueueChip;
  selection?: ChatSelection;
  /** Stands in place of the composer. */
  notice?: string;
  /** The user dictates or talks: what they say stays in view, and nothing else can be written. */
  isVoiceOpen?: boolean;
  /** What the phone takes of the screen below the footer. */
  bottomInset: number;
  composer: ReactNode;
};
