/*
 * Holds the Turkish wording for errors in loading the marketplace.
 */
import type { Catalog } from '../catalog';

/**
 * The first text is about the marketplace as a whole and advises trying again; the second is about
 * a single agent, which may have been removed, so it gives no such advice.
 */
export const messages: Catalog = {
  'error.marketplace.catalogLoadFailed': 'Pazar yeri yüklenemedi. Tekrar deneyin.',
  'error.marketplace.templateUnreadable':
    'Bu ajan pazar yerinden yüklenemedi. Kaldırılmış olabilir.',
};
