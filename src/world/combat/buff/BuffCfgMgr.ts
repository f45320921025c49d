import { Single, single } from '../../../core/single';
import { Trace } from '../../../core/Trace';
import { type BufferConfigPropertyProxy, buffTable } from './BufferConfigPropertyProxy';
import type { BuffRes } from './BuffRes';

/** The kinds of buffs, by id: `Global.model.buffConfig`. */
export class BuffCfgMgr extends Single {
  static get singleton(): BuffCfgMgr {
    return single(BuffCfgMgr);
  }

  private _rows: Record<string, BufferConfigPropertyProxy> | undefined;

  /** Reads the table, once. The first question does that too. */
  parseConfig() {
    this._rows ??= buffTable.read();
  }

  getBufferPropertyProxy(id: string): BufferConfigPropertyProxy | undefined {
    this.parseConfig();
    return this._rows?.[id];
  }

  getResByID(id: string): BuffRes | undefined {
    const res = this.getBufferPropertyProxy(id)?.displayPar;
    if (!res) Trace.warn(`buff配置不存在,id:${id}`);
    return res;
  }
}
