/*
 * Supplies the Korean status texts for a WebRTC host, from registration through starting and ready
 * to private again.
 */
import type { Catalog } from '../catalog';

/**
 * keyRotated adds that paired devices stay paired, so nobody pairs again needlessly.
 */
export const messages: Catalog = {
  'status.host.registered': '이 Dovik을 WebRTC 접속용으로 등록했어요.',
  'status.host.keyRotated': '서버 키가 바뀌었어요. 페어링된 기기는 그대로 유지돼요.',
  'status.host.identityUpdated': '서버 신원을 업데이트했어요.',
  'status.host.starting': 'WebRTC 호스트 시작 중…',
  'status.host.ready': '이 Dovik은 WebRTC로 연결할 준비가 됐어요.',
  'status.host.stopping': '이 Dovik을 비공개로 전환 중…',
  'status.host.private': '이 Dovik은 비공개예요.',
};
