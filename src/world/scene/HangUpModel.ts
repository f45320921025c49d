import { Global } from '../../core/Global';
import { getDis, type Place } from '../../core/helpers/tiles';
import { Single, single } from '../../core/single';
import { preyHere } from '../combat/enmity/EnmityManager';
import type { TbHangUpData } from './MapCfgClientVo';

/** Tiles within which he is among monsters. */
const AMONG = 20;
/** Of the level of his ground's monsters: who is among others that reach so much of it is not led away from them. */
const AS_GOOD = 0.8;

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

  /** Whether about as good prey as on that ground lives around a tile of his map. */
  isAsGoodHere({ transferIds: [prey] }: TbHangUpData, { x, y }: Place): boolean {
    const { monsterTemps } = Global.model.scene;
    const least = (monsterTemps[prey]?.lv ?? Infinity) * AS_GOOD;
    return preyHere().some(
      ({ monstermodelid, pos }) =>
        monsterTemps[monstermodelid].lv >= least && getDis(x, y, Number(pos[0]), Number(pos[1])) <= AMONG,
    );
  }
}
