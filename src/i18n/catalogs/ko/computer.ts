/*
 * Supplies Korean text for computer and server screens, mostly for lost connections. offlineCached
 * accompanies the last measured values, while computerTools.offline asks the user to connect
 * because there is nothing to show.
 */
import type { Catalog } from '#/source-texts/catalog';

export const messages: Catalog = {
  'mobile.computerTools.offlineCached': '이 컴퓨터는 오프라인이에요. 마지막으로 측정한 값이에요.',
  'mobile.computerTools.offline':
    '이 컴퓨터는 오프라인이에요. 이 내용을 보려면 컴퓨터에 연결하세요.',
  'mobile.computerTools.scan.enterLink': '링크 직접 입력',
  'mobile.computerTools.servers.addTitle': '서버 추가',
  'mobile.computerTools.servers.openSettings': '{name} 설정',
  'mobile.computerTools.servers.selectHint': 'Dovik에서 이 서버를 열어요',
  'mobile.computer.settings.accessSection': '접근 권한',
  'mobile.computer.settings.offline':
    '이 서버에 연결되어 있지 않아요. 지금 보이는 내용은 최신이 아닐 수 있어요.',
  'mobile.computer.people.offline':
    '이 서버에 연결되어 있지 않아요. 멤버를 보고 변경하려면 서버에 연결하세요.',
};
