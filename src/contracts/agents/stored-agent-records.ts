/*
 * Describes stored agent records, their pages, their audit entries and the focus of a thread, each
 * with a guard that tests unknown data against the type. The guards only answer yes or no; they
 * don't copy or convert. They are built when the module loads and larger ones take smaller ones as
 * parts, so a part has to be declared before the guard that uses it.
 */
import { anyOf, listOf, mapOf, nullableOf, recordGuard } from '../values/record-guard';
import { isBoolean, isDynamicRecord, isNumber, isString } from '../values/value-guards';
import { type AgentRecordValues, isAgentRecordValue } from './agent-record-data';
import { AGENT_RECORD_LIMITS } from './agent-records';

export type AgentRecord = {
  id: string;
  type: string;
  parentId: string | null;
  title: string;
  subtitle: string | null;
  status: string | null;
  data: AgentRecordValues;
  revision: number;
  createdAt: string;
  updatedAt: string;
  createdBy: 'agent' | 'user';
  /** Set while the record lies in the bin. */
  deletedAt: string | null;
  readOnly?: boolean;
};

/** `next` is the cursor of the next page. */
export type AgentRecordsPage = { records: AgentRecord[]; next: string | null; total: number };

export type AgentRecordAuditEntry = {
  id: string;
  recordId: string;
  action: 'create' | 'update' | 'delete' | 'restore' | 'purge';
  actor: 'agent' | 'user' | 'system';
  /**
   * Only tested for being a record; the values inside stay unknown and need a check of their own
   * before use.
   */
  changes: Record<string, unknown>;
  at: string;
};

/** The record that a thread of an agent is about. */
export type AgentFocus = {
  threadKey: string;
  recordType: string;
  recordId: string;
  label: string;
  setAt: string;
};

const isNullableString = nullableOf(isString);

/**
 * Times are accepted as plain text, not parsed as dates. The second argument holds what may be
 * absent; fields that can be null stand in the first.
 */
export const isAgentRecord = recordGuard<AgentRecord>(
  {
    id: isString,
    type: isString,
    parentId: isNullableString,
    title: isString,
    subtitle: isNullableString,
    status: isNullableString,
    data: mapOf(isString, isAgentRecordValue),
    revision: isNumber,
    createdAt: isString,
    updatedAt: isString,
    createdBy: anyOf(['agent', 'user']),
    deletedAt: isNullableString,
  },
  { readOnly: isBoolean },
);

/**
 * One record that fails refuses the whole page. The total isn't compared with the number of
 * records.
 */
export const isAgentRecordsPage = recordGuard<AgentRecordsPage>({
  records: listOf(isAgentRecord, AGENT_RECORD_LIMITS.page),
  next: isNullableString,
  total: isNumber,
});

export const isAgentRecordAuditEntry = recordGuard<AgentRecordAuditEntry>({
  id: isString,
  recordId: isString,
  action: anyOf(['create', 'update', 'delete', 'restore', 'purge']),
  actor: anyOf(['agent', 'user', 'system']),
  changes: isDynamicRecord,
  at: isString,
});

export const isAgentFocus = recordGuard<AgentFocus>({
  threadKey: isString,
  recordType: isString,
  recordId: isString,
  label: isString,
  setAt: isString,
});
