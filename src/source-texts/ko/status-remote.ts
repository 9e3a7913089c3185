/*
 * Supplies the Korean texts for the state of the link to a remote server: failed, lost, paused,
 * connecting again, or connected too little to load something. Slots in braces take the values,
 * and {reason} and {detail} come after a complete sentence.
 */
import type { Catalog } from '../catalog';

/**
 * Slots are found by name, so their order may follow the grammar: for attempt 2 of 5 the
 * reconnecting text puts {count} first and reads 5번 중 2번째. In attemptFailed and connectionLost the
 * same name {count} means seconds to wait, as in 5초 후. Korean needs no singular, so those objects
 * have only an other form. {minutes}:{seconds} is joined as given, without added zeros.
 */
export const messages: Catalog = {
  'status.remote.attemptFailed': { other: '연결하지 못했어요. {count}초 후 다시 시도해요.' },
  'status.remote.attemptFailedDetail': {
    other: '연결하지 못했어요. {count}초 후 다시 시도해요. {detail}',
  },
  'status.remote.connectionLost': { other: '연결이 끊겼어요. {count}초 후 다시 시도해요.' },
  'status.remote.connectionLostDetail': {
    other: '연결이 끊겼어요. {count}초 후 다시 시도해요. {detail}',
  },
  'status.remote.cooldownDetail':
    '{limit}번 시도했지만 연결하지 못했어요. {minutes}:{seconds} 후 다시 시도해요. {detail}',
  'status.remote.cooldown':
    '{limit}번 시도했지만 연결하지 못했어요. {minutes}:{seconds} 후 다시 시도해요.',
  'status.remote.reconnecting': '연결 중… {count}번 중 {attempt}번째 시도예요.',
  'status.remote.reconnectingDetail': '연결 중… {count}번 중 {attempt}번째 시도예요. {detail}',
  'status.remote.stageAgents': '에이전트를 불러오지 못했어요. {reason}',
  'status.remote.stageCompatibility': '지금은 서버를 사용할 수 없어요. {reason}',
  'status.remote.stageConnection': '연결되지 않았어요. {reason}',
  'status.remote.stagePreferences': '이 서버에 대한 내 설정을 불러오지 못했어요. {reason}',
  'status.remote.stageReads': '읽지 않은 메시지를 불러오지 못했어요. {reason}',
  'status.remote.suspendedDetail': '연결이 보류됐어요. {detail}',
};
