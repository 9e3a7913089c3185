/*
 * Gives a host its own list of sample tables, cut down at construction to those whose owner is
 * among its agents.
 */
import type { SharedTable } from '#/contracts/hosts/shared-tables';
import type { HostState } from '../../host-state';
import { existing } from '../../refusal';

const SAMPLE: readonly SharedTable[] = [
  { name: 'testers', ownerAgentId: 'mira', rowCount: 38 },
  { name: 'receipts_2027', ownerAgentId: 'otto', rowCount: 412 },
  { name: 'ferry_lines', ownerAgentId: null, rowCount: 5 },
  { name: 'oft_gefragt', ownerAgentId: 'sana', rowCount: null },
];

/** Tables of data that the agents keep together. */
export class SharedTables {
  readonly tables: SharedTable[];

  constructor(host: HostState) {
    // Without an owner, an agent's id is compared with itself, so the table stays as long as the
    // host has at least one agent.
    const isHere = ({ ownerAgentId }: SharedTable) =>
      host.agents.some(({ id }) => id === (ownerAgentId ?? id));
    // `filter` makes a new array, so deleting from it leaves SAMPLE whole.
    this.tables = SAMPLE.filter(isHere);
  }

  delete(name: string): void {
    const table = existing(
      this.tables.find((one) => one.name === name),
      'The table is no longer there.',
    );
    this.tables.splice(this.tables.indexOf(table), 1);
  }
}
