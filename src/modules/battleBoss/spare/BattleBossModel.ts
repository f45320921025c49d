import { Global } from '../../../core/Global';
import { BattleBossModel as Used } from '../BattleBossModel';
import type { TbFieldBoss } from '../TbFieldBoss';
import { canEnterExceptLevel, getLimitStrExceptLevel } from './conditions';

const MARKED_BOSSES = 2;

/** `BattleBossModel` with what no page asks. */
export class BattleBossModel extends Used {
  readonly canEnterExceptLevel = canEnterExceptLevel;
  readonly getLimitStrExceptLevel = getLimitStrExceptLevel;
  showHongdianBossIds: string[] = [];

  get worldBossIndexByLv(): number {
    const { lv } = Global.model.user;
    return Math.max(
      this.worldBossArr.findIndex(({ minLv, maxLv }) => minLv <= lv && lv <= maxLv),
      0,
    );
  }

  battleBossSubTypeStr(subType: number): string {
    return this.worldBossVos[subType]?.name ?? '';
  }

  /** The map of the first that can be fought now. */
  get getNextPersonak(): string | undefined {
    return this.personalBossInfo.find((entry) => this.canChallenge(entry))?.id;
  }

  /** The strongest that the player may visit, unless it is that one. */
  getBetterFieldBoss(id: string, type: number): TbFieldBoss | undefined {
    const best = this.getFieldBosssByType(type).findLast((row) => row.checkCanEnter());
    return best?.id === id ? undefined : best;
  }

  getRemindStatus(id: string): boolean {
    return this.fieldBossRemindInfo.includes(id);
  }

  updateHongdianBossId(id: string) {
    this.showHongdianBossIds = [...this.showHongdianBossIds, id].slice(-MARKED_BOSSES);
  }
}
