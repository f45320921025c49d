/*
 * Finds the settings of a buff by its id. Both lookups go through `parseConfig`, so nobody has to
 * load the table beforehand.
 */
import { Single, single } from '../../../core/single';
import { readLater } from '../../../core/tables/readLater';
import { Trace } from '../../../core/Trace';
import { type BufferConfigPropertyProxy, buffTable } from './BufferConfigPropertyProxy';
import type { BuffRes } from './BuffRes';

const Tables = readLater({ rows: buffTable });

/** The kinds of buffs, by id: `Global.model.buffConfig`. */
export class BuffCfgMgr extends Single {
  static get singleton(): BuffCfgMgr {
    return single(BuffCfgMgr);
  }

  private readonly _tables = new Tables();

  /** Reads the table, once. The first question does that too. */
  parseConfig() {
    return this._tables.rows;
  }

  getBufferPropertyProxy(id: string): BufferConfigPropertyProxy | undefined {
    return this.parseConfig()[id];
  }

  /**
   * Warns and returns undefined both for an unknown id and for a row without `displayPar`; the
   * caller has to cope with that.
   */
  getResByID(id: string): BuffRes | undefined {
    const res = this.getBufferPropertyProxy(id)?.displayPar;
    if (!res) Trace.warn(`buff配置不存在,id:${id}`);
    return res;
  }
}
