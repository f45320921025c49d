/*
 * Turns a trap that the server reports into a `TrapVO`. The rows are cut up once and kept by id,
 * so `init` or `decodeTrapConfig` has to run before a trap can be found.
 */
import type { TrapData } from '#proto/common';
import { Trace } from '../../../core/Trace';
import { type TRAP_CONFIG, trapTable } from './TRAP_CONFIG';
import { TrapPropertyProxy } from './TrapPropertyProxy';
import { TrapVO } from './TrapVO';

/** The kinds of traps, by template id. */
export class TrapConfigManager {
  private static readonly _kinds = new Map<string, TrapPropertyProxy>();

  static init() {
    const table = trapTable.read() ?? {};
    Trace.log('表格数据', table);
    // A later row with the same id replaces the earlier one.
    for (const row of Object.values(table)) this.decodeTrapConfig(row);
  }

  static decodeTrapConfig(row: TRAP_CONFIG) {
    this._kinds.set(row.id, new TrapPropertyProxy(row));
  }

  static getTrapConfig(id: string): TRAP_CONFIG | undefined {
    return this._kinds.get(id)?.row;
  }

  /** One that the table lacks is logged, and gives nothing. */
  static getTrapModelByObject({
    templateId,
    id,
    direction,
    ownerId,
    passable,
  }: TrapData): TrapVO | undefined {
    const kind = this._kinds.get(templateId);
    if (!kind) Trace.error(`未知陷阱:${templateId}`);
    // Traps of one kind share its cut-up row; only these four values are their own.
    return kind && Object.assign(new TrapVO(kind), { id, angle: direction, ownerId, passable });
  }
}
