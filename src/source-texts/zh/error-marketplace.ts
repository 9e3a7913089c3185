/*
 * Chinese texts for a marketplace list or a single agent that cannot be loaded.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.marketplace.catalogLoadFailed': '无法加载市场，请重试。',
  'error.marketplace.templateUnreadable': '无法从市场加载这个智能体，它可能已下架。',
};
