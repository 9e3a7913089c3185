/*
 * Japanese errors for a marketplace list that fails to load and for a single agent that can't be
 * read from it.
 */
import type { Catalog } from '../catalog';

/**
 * The template text says only that the agent may have been removed, since an unreadable entry
 * doesn't prove it.
 */
export const messages: Catalog = {
  'error.marketplace.catalogLoadFailed':
    'マーケットプレイスを読み込めませんでした。もう一度お試しください。',
  'error.marketplace.templateUnreadable':
    'マーケットプレイスからこのエージェントを読み込めませんでした。すでに削除された可能性があります。',
};
