/*
 * Holds one complete agent record, tied to the sample chat by the id they share, and the same
 * agent as a list.
 */
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { SAMPLE_AGENT_ID } from './chat-history';

export const SAMPLE_AGENT: WorkspaceAgent = {
  id: SAMPLE_AGENT_ID,
  serverId: 'studio',
  name: 'Mira',
  title: 'Accounts',
  description: '',
  preview: '',
  avatarUrl: null,
  avatarSeed: 'mira',
  avatarHue: null,
  updatedAt: null,
};

export const SAMPLE_AGENTS = [SAMPLE_AGENT];
