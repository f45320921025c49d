import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { levelTable } from './LevelVo';

/** What each level takes. */
export class RoleLvUpModel extends readLater({ levels: levelTable }) {
  /** How many levels so much experience would bring the player now; a rebirth that he has yet to take holds him back. */
  getCanUpLvCount(experience: number): number {
    const { lv, currentExp, levelCap: cap } = Global.model.user;
    let left = currentExp + experience;
    let level = lv;
    while (level < cap && this.levels[level + 1] && left >= this.levels[level].needExp)
      left -= this.levels[level++].needExp;
    return level - lv;
  }

  /** How many levels so much experience, his latest, has brought him. */
  getLevelsFrom(experience: number): number {
    const { lv, userData } = Global.model.user;
    let left = experience - (userData?.currentExp ?? 0);
    let level = lv;
    while (this.levels[level - 1] && left > 0) left -= this.levels[--level].needExp;
    return lv - level;
  }
}
