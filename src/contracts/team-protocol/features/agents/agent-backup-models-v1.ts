/*
 * Connects the backup model routes to their codecs through the shared settings helper, with one
 * parser for the update body and one decoder for the resulting settings.
 */
import {
  decodeAgentBackupModelSettings,
  parseUpdateAgentBackupModelsInput,
} from '../../../agents/agent-permission-settings';
import { agentSettingsCodecs } from '../codec-combinators';

export const AGENT_BACKUP_MODELS_CAPABILITY = 'agent-backup-models-v1';

export const AGENT_BACKUP_MODELS_ROUTES = {
  settings: '/v1/admin/agents/backup-models',
  update: '/v1/admin/agents/backup-models/update',
} as const;

export const AGENT_BACKUP_MODELS_CODECS = agentSettingsCodecs(
  AGENT_BACKUP_MODELS_ROUTES,
  parseUpdateAgentBackupModelsInput,
  decodeAgentBackupModelSettings,
);
