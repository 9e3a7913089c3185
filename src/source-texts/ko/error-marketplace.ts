/*
 * Supplies the Korean error texts for the marketplace: one for the whole list, one for a single
 * agent that may have been deleted.
 */
import type { Catalog } from '../catalog';

export const messages: Catalog = {
  'error.marketplace.catalogLoadFailed': '마켓플레이스를 불러오지 못했어요. 다시 시도해 주세요.',
  'error.marketplace.templateUnreadable':
    '마켓플레이스에서 이 에이전트를 불러오지 못했어요. 삭제된 에이전트일 수 있어요.',
};
