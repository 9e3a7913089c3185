import type { UseQueryResult } from '@tanstack/react-query';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type {
  ConversationMessage,
  ImageGenerationInfo,
} from '#/contracts/conversation/conversation-messages';
import type { TextBundle } from '#/i18n/text-bundle';
import type { ImageDimensions } from '#/shared/pictures/image-dimensions';
import type { ColorToken } from '#/ui/tokens';

/** An agent as mentions need it. Pass the same list while the agents stay the same. */
export type MentionedAgent = { readonly id: string; readonly name: string };

export type ChatMarkdownProps = {
  /** The text as it travels between phone and server. */
  body: string;
  /** The user's own message, on the accent-coloured bubble. */
  mine: boolean;
  agents: readonly MentionedAgent[];
  /** The message is still being written. */
  streaming: boolean;
  attachments?: readonly Pick<AttachmentSummary, 'id' | 'name'>[];
};

/** What every part of a message's text is drawn with. */
export type MarkdownPresentation = {
  readonly mine: boolean;
  /** Body text. */
  readonly tone: ColorToken;
  /** List markers. */
  readonly quiet: ColorToken;
  /** Links and mentions. */
  readonly strong: ColorToken;
  readonly agents: readonly MentionedAgent[];
  /** In points, with the phone's text size in it. */
  readonly textSize: number;
  readonly mathColor: string;
  readonly t: TextBundle['t'];
};

type Token<Type extends string, Members = unknown> = {
  readonly type: Type;
  /** The source text that the token covers. */
  readonly raw: string;
} & Readonly<Members>;

export type MarkdownInline =
  | Token<'text', { text: string; tokens?: readonly MarkdownInline[] }>
  | Token<'escape' | 'codespan', { text: string }>
  | Token<'strong' | 'em' | 'del', { tokens: readonly MarkdownInline[] }>
  | Token<'link', { href: string; tokens: readonly MarkdownInline[] }>
  | Token<'image', { href: string; text: string }>
  | Token<'inlineMath', { text: string; display: boolean }>
  /** `raw` is the reference as it stands in the wire text. */
  | Token<'agentMention' | 'skillMention'>
  | Token<'br' | 'checkbox' | 'html'>;

export type MarkdownListItem = {
  readonly raw: string;
  readonly task: boolean;
  readonly checked: boolean;
  readonly tokens: readonly MarkdownBlock[];
};

export type MarkdownTableCell = {
  readonly text: string;
  readonly tokens: readonly MarkdownInline[];
  readonly header: boolean;
  readonly align: 'left' | 'center' | 'right' | null;
};

export type MarkdownBlock =
  | Token<'paragraph' | 'text', { text: string; tokens?: readonly MarkdownInline[] }>
  | Token<'heading', { depth: number; tokens: readonly MarkdownInline[] }>
  /** `lang` is all that stands behind the opening fence. */
  | Token<'code', { text: string; lang?: string }>
  | Token<'blockMath', { text: string }>
  | Token<'blockquote', { tokens: readonly MarkdownBlock[] }>
  | Token<'list', { ordered: boolean; start?: number; items: readonly MarkdownListItem[] }>
  | Token<
      'table',
      {
        header: readonly MarkdownTableCell[];
        rows: readonly (readonly MarkdownTableCell[])[];
      }
    >
  | Token<'hr' | 'space' | 'def' | 'checkbox' | 'html'>;

/** Every text in a token is what a reader sees: without markup, escapes and entities. */
export type ChatMarkdownToken = MarkdownBlock | MarkdownInline;

/** One line of a block of chat cards; what an item doesn't say is absent. */
export type CardRow = {
  key: string;
  title: string;
  sender?: string;
  /** A short time or status beside the title. */
  time?: string;
  detail?: string;
  unread: boolean;
  important: boolean;
  attachments: boolean;
  done: boolean;
  /** What the join button opens. */
  meetLink?: string;
  link?: string;
};

export type MessageFilesProps = {
  message: {
    readonly attachments?: readonly AttachmentSummary[];
    readonly imageGeneration?: ImageGenerationInfo;
    readonly status: ConversationMessage['status'];
    readonly streaming: boolean;
  };
  serverId: string;
  mine: boolean;
  /** While an own message's files are being sent: those done, and the share of the next, 0 to 1. */
  upload?: { readonly completed: number; readonly current: number };
};

/** What draws one attachment of a message. */
export type AttachmentViewProps = {
  attachment: AttachmentSummary;
  serverId: string;
  mine: boolean;
  /** The share of this file that has been sent, while the files of its message are on their way. */
  upload?: number;
};

/** The file behind an attachment, as one view of it uses it. */
export type AttachmentFileAccess = {
  /** The server doesn't have the file yet. */
  pending: boolean;
  tooLarge: boolean;
  /** The phone's own copy of a file that it sends. */
  localUri?: string;
  /** Where the file lies on the phone, once it does. */
  uri?: string;
  dimensions?: ImageDimensions;
  /** The download; all views of one attachment share it. */
  query: Pick<UseQueryResult<string>, 'data' | 'error' | 'isFetching' | 'refetch'>;
  sharing: boolean;
  busy: boolean;
  /** The download waits for its server, which is away. */
  waiting: boolean;
  /** Downloads the file anew, also when the phone's copy turned out to be useless. */
  reload(): void;
  share(): void;
  /** Resolves to false after it has told the user of a failure. */
  saveToPhotos(failureTitle?: string): Promise<boolean>;
};

/** What the code preview screen shows. */
export type CodePreviewEntry = {
  kind: 'html' | 'mermaid' | 'markdown' | 'text' | 'pdf' | 'spreadsheet';
  /** Empty for the kinds that are shown as files. */
  source: string;
  /** For the colours of the code. */
  language?: string;
  /** The file goes on behind `source`. */
  truncated?: boolean;
  file?: { uri: string; name: string; mimeType: string };
};
