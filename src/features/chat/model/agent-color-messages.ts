/*
 * Keeps one on/off preference in a zustand store and, across starts, in storage as the text 'true'
 * or 'false'. Reading compares with exactly 'true', so any other text means off.
 */
import { create } from 'zustand';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { loadPreference, savePreference } from '#/platform/stored-preference';

/** Whether the user's own messages take the colour of the agent that gets them. */
type AgentColorMessages = { enabled: boolean; ready: boolean; saving: boolean };

/**
 * Off and not ready until the stored value has been read.
 */
export const useAgentColorMessages = create<AgentColorMessages>()(() => ({
  enabled: false,
  ready: false,
  saving: false,
}));

export const loadAgentColorMessages = (): Promise<void> =>
  loadPreference(useAgentColorMessages, STORAGE_KEYS.agentColorMessages, (stored) => ({
    enabled: stored === 'true',
  }));

export const saveAgentColorMessages = (enabled: boolean): Promise<void> =>
  savePreference(
    useAgentColorMessages,
    STORAGE_KEYS.agentColorMessages,
    { enabled },
    String(enabled),
  );
