/*
 * Gives the Chinese texts for a remote connection that fails, drops, waits, retries or is
 * suspended, and for the stage at which loading stopped. Several states come in two forms, with
 * and without a closing `{detail}`, so both have to change together.
 */
import type { Catalog } from '../catalog';

/**
 * Texts that count seconds are plural objects; Chinese has just the plural category `other`, so
 * one form is enough. The cooldown texts are plain strings and add no leading zero: 2 minutes and
 * 5 seconds read 2:05 only if `{seconds}` arrives as `05`. In the reconnecting texts `{count}` is
 * the total number of attempts, not seconds.
 */
export const messages: Catalog = {
  'status.remote.attemptFailed': { other: '无法连接，{count} 秒后重试。' },
  'status.remote.attemptFailedDetail': { other: '无法连接，{count} 秒后重试。{detail}' },
  'status.remote.connectionLost': { other: '连接已断开，{count} 秒后重试。' },
  'status.remote.connectionLostDetail': { other: '连接已断开，{count} 秒后重试。{detail}' },
  'status.remote.cooldownDetail':
    '尝试 {limit} 次后仍无法连接，{minutes}:{seconds} 后重试。{detail}',
  'status.remote.cooldown': '尝试 {limit} 次后仍无法连接，{minutes}:{seconds} 后重试。',
  'status.remote.reconnecting': '连接中…（第 {attempt}/{count} 次）',
  'status.remote.reconnectingDetail': '连接中…（第 {attempt}/{count} 次）{detail}',
  'status.remote.stageAgents': '无法加载智能体。{reason}',
  'status.remote.stageCompatibility': '暂时无法使用这台服务器。{reason}',
  'status.remote.stageConnection': '没有连接。{reason}',
  'status.remote.stagePreferences': '无法加载你在这台服务器上的设置。{reason}',
  'status.remote.stageReads': '无法加载未读消息。{reason}',
  'status.remote.suspendedDetail': '连接已暂停。{detail}',
};
