import { mergeCatalogs } from '../../catalog';
import { messages as errorBackend } from './error-backend';
import { messages as errorKind } from './error-kind';
import { messages as errorRemote } from './error-remote';
import { messages as statusRemote } from './status-remote';

/** Where two texts could be read from one message, the earlier one is taken: keep this order. */
export const source = mergeCatalogs(errorBackend, errorKind, errorRemote, statusRemote);

export type SourceKey = keyof typeof source;
