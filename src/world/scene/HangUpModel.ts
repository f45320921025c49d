import { Global } from '../../core/Global';
import { Single, single } from '../../core/single';
import type { TbHangUpData } from './MapCfgClientVo';

/** Where a player of some level goes to fight monsters. */
export class HangUpModel extends Single {
  static get instance(): HangUpModel {
    return single(HangUpModel);
  }

  /** The last row serves every level that has none of its own. */
  HangUpDataByLv(level: number): TbHangUpData | undefined {
    const rows = Object.values(Global.model.scene.hangUpData);
    const own = rows.find(({ levelInterval: [from, to] }) => Number(from) <= level && level <= Number(to));
    return own ?? rows.at(-1);
  }
}
