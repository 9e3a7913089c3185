/*
 * Reads, sets and resets the settings of an agent's session through the `SessionSettings` state.
 * The handlers keep nothing themselves: they pass on the fields of the body and return what the
 * state returns.
 */
import type { SessionSettingValue } from '#/contracts/agents/agent-session-settings';
import {
  AGENT_SESSION_SETTINGS_CAPABILITY,
  AGENT_SESSION_SETTINGS_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-session-settings-v1';
import { type Call, feature } from '../../feature';
import { SessionSettings } from '../state/session-settings';

type Setting = { agentId: string; settingId: string };

export const sessionSettings = feature({
  capabilities: [AGENT_SESSION_SETTINGS_CAPABILITY],
  posts: {
    [AGENT_SESSION_SETTINGS_ROUTES.read]: ({ state, body }: Call<{ agentId: string }>) =>
      state.of(SessionSettings).of(body.agentId),
    [AGENT_SESSION_SETTINGS_ROUTES.set]: ({
      state,
      body: { agentId, settingId, value },
    }: Call<Setting & { value: SessionSettingValue }>) =>
      state.of(SessionSettings).set(agentId, settingId, value),
    // Takes no value: here the route itself asks for the reset, whereas the grouped agent settings
    // use a null for that.
    [AGENT_SESSION_SETTINGS_ROUTES.reset]: ({ state, body }: Call<Setting>) =>
      state.of(SessionSettings).reset(body.agentId, body.settingId),
  },
});
