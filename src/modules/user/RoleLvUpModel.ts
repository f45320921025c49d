import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { levelTable } from './LevelVo';

/** What each level takes. */
export class RoleLvUpModel extends readLater({ levels: levelTable }) {
  /** How many levels so much experience would bring the player now. */
  getCanUpLvCount(experience: number): number {
    const { lv, currentExp } = Global.model.user;
    let left = currentExp + experience;
    let level = lv;
    while (this.levels[level + 1] && left >= this.levels[level].needExp) left -= this.levels[level++].needExp;
    return level - lv;
  }
}
