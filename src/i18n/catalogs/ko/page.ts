/*
 * Korean texts for a page or item that cannot be shown or changed; page.gone means it no longer
 * exists, page.failed invites another try.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.page.away': '이 서버에 연결되어 있지 않아요. 이 내용을 보려면 서버에 연결하세요.',
  'mobile.page.refused':
    '이 서버에서 맡은 역할로는 할 수 없거나, 서버의 Dovik에 업데이트가 필요해요.',
  'mobile.page.adminsOnly': '이 서버의 소유자와 관리자만 변경할 수 있어요.',
  'mobile.page.failed': '이 페이지를 불러오지 못했어요. 다시 시도해 주세요.',
  'mobile.page.partFailed': '이 항목은 표시할 수 없어요.',
  'mobile.page.gone': '이제 없는 항목이에요.',
};
