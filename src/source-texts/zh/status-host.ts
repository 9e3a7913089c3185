/*
 * Gives the Chinese texts for a WebRTC host as it registers, changes its key or identity, starts,
 * becomes reachable and goes private again.
 */
import type { Catalog } from '../catalog';

/**
 * None of these texts takes a value, so each is shown exactly as it stands.
 */
export const messages: Catalog = {
  'status.host.registered': '已为这个 Dovik 登记 WebRTC 访问。',
  'status.host.keyRotated': '服务器密钥已更改，已配对的设备保持配对。',
  'status.host.identityUpdated': '服务器身份已更新。',
  'status.host.starting': '正在启动 WebRTC 主机…',
  'status.host.ready': '这个 Dovik 已可接受 WebRTC 连接。',
  'status.host.stopping': '正在将这个 Dovik 设为私有…',
  'status.host.private': '这个 Dovik 是私有的。',
};
