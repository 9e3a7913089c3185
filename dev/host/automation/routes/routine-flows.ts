/*
 * Hands the calls of the routine canvas to the host's flow state: reading it, placing nodes, and
 * linking them. The handlers keep no state and check nothing themselves, they only unpack the body
 * into arguments. Positions are addressed by agent and node, but existing links by their id alone.
 */
import type {
  ConnectRoutineFlowInput,
  DisconnectRoutineFlowInput,
  RemoveRoutineFlowPositionInput,
  SaveRoutineFlowPositionInput,
  UpdateRoutineFlowLinkInput,
} from '#/contracts/automation/routine-flows';
import {
  ROUTINE_FLOWS_CAPABILITY,
  ROUTINE_FLOWS_ROUTES,
} from '#/contracts/team-protocol/features/automation/routine-flows-v1';
import { type Call, feature } from '../../feature';
import { RoutineFlows } from '../state/routine-flows';

export const routineFlows = feature({
  isNew: true,
  capabilities: [ROUTINE_FLOWS_CAPABILITY],
  posts: {
    [ROUTINE_FLOWS_ROUTES.canvas]: ({ state, body }: Call<{ agentId: string }>) =>
      state.of(RoutineFlows).canvas(body.agentId),
    // `agentId` is split off because it says whose canvas is meant; the rest is the position
    // itself.
    [ROUTINE_FLOWS_ROUTES.savePosition]: ({
      state,
      body: { agentId, ...position },
    }: Call<SaveRoutineFlowPositionInput>) => state.of(RoutineFlows).place(agentId, position),
    [ROUTINE_FLOWS_ROUTES.removePosition]: ({
      state,
      body,
    }: Call<RemoveRoutineFlowPositionInput>) =>
      state.of(RoutineFlows).unplace(body.agentId, body.nodeKey),
    // The body goes on whole, so what a new link needs is decided by its input type and the state.
    [ROUTINE_FLOWS_ROUTES.connect]: ({ state, body }: Call<ConnectRoutineFlowInput>) =>
      state.of(RoutineFlows).connect(body),
    [ROUTINE_FLOWS_ROUTES.disconnect]: ({ state, body }: Call<DisconnectRoutineFlowInput>) =>
      state.of(RoutineFlows).disconnect(body.linkId),
    [ROUTINE_FLOWS_ROUTES.updateLink]: ({ state, body }: Call<UpdateRoutineFlowLinkInput>) =>
      state.of(RoutineFlows).instruct(body.linkId, body.instruction),
  },
});
