import type { PlayerInfo } from '#proto/player';
import type { SC2360_GetShenWeiInfo } from '#proto/shenbing';
import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { godPowerTables, type GodPowerVo } from './tables';

const FIRST_GOD_POWER_BUFF = 'SK_shenwei1';

/** The levels of god power, the player's own, and whose is looked at. */
export class GodPowerModel extends readLater(godPowerTables) {
  curPlayerInfo: PlayerInfo | undefined;

  /** The player's own. */
  godPowerData: Pick<SC2360_GetShenWeiInfo, 'level' | 'exp'> | undefined;

  godPowerInfoInit(reply: SC2360_GetShenWeiInfo) {
    this.godPowerData = reply;
  }

  getCurLv(): number {
    return this.godPowerData?.level ?? 0;
  }

  getMaxLv(): number {
    return Object.values(this.godPowerVos).at(-1)?.lv ?? 0;
  }

  getVoByLv(lv: number): GodPowerVo | undefined {
    return this.godPowerVos[Math.min(lv, this.getMaxLv())];
  }

  /** Each title with the prestige that leads to it, which is told by the level before. */
  getPreviewArr(): Pick<GodPowerVo, 'lv' | 'needExp'>[] {
    const levels = Object.values(this.godPowerVos);
    return levels.slice(1).map(({ lv }, i) => ({ lv, needExp: levels[i].needExp }));
  }

  getTitleByLv(lv: number): string {
    return lv ? `${Global.uiModulesPath}daily/S${lv}.png` : '';
  }

  /** The bonus of a level, as a fraction. */
  getBuffValue(lv = this.getCurLv()): string {
    const [buffId] = (this.getVoByLv(lv)?.effect_param || FIRST_GOD_POWER_BUFF).split(',');
    return Global.model.buffConfig.getResByID(buffId)?.effectFirstMagicParam.split(';')[0] ?? '0';
  }
}
