/*
 * Joins the English error and status texts of this folder into one catalog and derives the type of
 * its keys from it. Each area exports its texts under the same name, `messages`, so every import
 * renames them. The order of the arguments counts, not that of the imports: `errorRemote` stands
 * first and so goes before every status text.
 */
import { mergeCatalogs } from '../catalog';
import { messages as errorApp } from './error-app';
import { messages as errorBackend } from './error-backend';
import { messages as errorChatbot } from './error-chatbot';
import { messages as errorEmail } from './error-email';
import { messages as errorImport } from './error-import';
import { messages as errorKind } from './error-kind';
import { messages as errorMarketplace } from './error-marketplace';
import { messages as errorMcp } from './error-mcp';
import { messages as errorProvider } from './error-provider';
import { messages as errorReference } from './error-reference';
import { messages as errorRemote } from './error-remote';
import { messages as errorStorage } from './error-storage';
import { messages as statusComputerUse } from './status-computer-use';
import { messages as statusHost } from './status-host';
import { messages as statusProvider } from './status-provider';
import { messages as statusRemote } from './status-remote';

/** Where a message could have been made from two of the texts, the earlier one is taken. */
export const source = mergeCatalogs(
  errorRemote,
  errorReference,
  errorKind,
  errorBackend,
  errorApp,
  errorProvider,
  errorEmail,
  errorChatbot,
  errorImport,
  errorMarketplace,
  errorMcp,
  errorStorage,
  statusHost,
  statusRemote,
  statusProvider,
  statusComputerUse,
);

/**
 * Derived from `source`, so there is no second list of keys to keep in step. Importing a new area
 * is not enough: its keys count only once it is passed to `mergeCatalogs`.
 */
export type SourceKey = keyof typeof source;
