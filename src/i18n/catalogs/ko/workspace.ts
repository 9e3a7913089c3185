/*
 * Korean texts for the server and chat overview: alerts, errors, a section heading and connection
 * states. Alerts come as a title without a full stop and a body that explains; updateRequiredTitle
 * is the general title, with updateRequiredUnread as the sentence for marking a chat unread. The
 * index re-exports the catalog as `workspace`.
 */
import type { Catalog } from '#/source-texts/catalog';

/**
 * markAllReadTitle says 일부, because some chats may have been marked before the failure. The
 * preferences and serverOrder bodies name the phone as the place of storage, so they blame neither
 * the server nor the connection. Three agent errors differ in meaning: agentUnavailable gives no
 * cause, agentUnavailableOnHost says the agent is gone from the server, and agentNotOnHost that
 * the selected server does not have it.
 */
export const messages: Catalog = {
  'mobile.workspace.alert.markAllReadTitle': '일부를 읽음으로 표시하지 못했어요',
  'mobile.workspace.alert.markAllReadBody': '아직 읽지 않은 채팅이 있어요. 다시 시도해 주세요.',
  'mobile.workspace.alert.markUnreadTitle': '읽지 않음으로 표시하지 못했어요',
  'mobile.workspace.alert.markUnreadBody': '서버가 요청을 처리하지 못했어요. 다시 시도해 주세요.',
  'mobile.workspace.alert.preferencesTitle': '선택을 저장하지 못했어요',
  'mobile.workspace.alert.preferencesBody':
    '숨기거나 고정한 채팅은 이 휴대폰에 저장되는데, 저장하지 못했어요. 다시 시도해 주세요.',
  'mobile.workspace.alert.serverOrderTitle': '순서를 저장하지 못했어요',
  'mobile.workspace.alert.serverOrderBody':
    '서버의 새 순서를 휴대폰에 저장하지 못했어요. 다시 시도해 주세요.',
  'mobile.workspace.alert.updateRequiredTitle': '먼저 서버를 업데이트하세요',
  'mobile.workspace.alert.updateRequiredUnread':
    '채팅을 읽지 않음으로 표시하려면 이 서버의 Dovik을 업데이트하세요.',
  'mobile.workspace.error.transportNotReady':
    '아직 선택한 서버가 없어요. 잠시 후 다시 시도해 주세요.',
  'mobile.workspace.error.directoryUnavailable': '서버를 불러오지 못했어요. 다시 시도해 주세요.',
  'mobile.workspace.error.sectionsLoadFailed': '섹션을 불러오지 못했어요.',
  'mobile.workspace.error.sectionsUnsupported':
    '섹션을 사용하려면 이 서버의 Dovik을 업데이트하세요.',
  'mobile.workspace.error.filesUnsupported':
    '저장된 파일을 보려면 이 서버의 Dovik을 업데이트하세요.',
  'mobile.workspace.error.agentUnavailable': '이 에이전트를 사용할 수 없어요.',
  'mobile.workspace.error.agentUnavailableOnHost': '이 에이전트는 이제 서버에 없어요.',
  'mobile.workspace.error.agentNotOnHost': '이 에이전트는 선택한 서버에 없어요.',
  'mobile.workspace.error.approvalInactive': '이미 답변했거나 끝난 요청이에요.',
  'mobile.workspace.error.approvalOffline': '이 요청에 답하려면 서버에 연결하세요.',
  'mobile.workspace.error.formUnavailable': '이 질문에는 더 이상 답변할 수 없어요.',
  'mobile.workspace.error.queueEditRejected':
    '지금은 이 메시지를 변경할 수 없어요. 에이전트가 이미 시작했거나 다른 사람이 편집하고 있어요.',
  'mobile.workspace.error.leaveOwnServer': '이 서버의 소유자라서 나갈 수 없어요.',
  'mobile.workspace.error.removeOwnedServerOnly': '소유자만 이 서버를 제거할 수 있어요.',
  'mobile.workspace.section.agents': '에이전트',
  'mobile.workspace.status.online': '온라인',
  'mobile.workspace.status.offline': '오프라인',
  'mobile.workspace.status.notConnected': '연결되지 않음',
  'mobile.workspace.status.error': '연결할 수 없음',
};
