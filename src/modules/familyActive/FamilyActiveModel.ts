import type { StringIntKeyValue } from '#proto/base';
import type { SC889_FamilyBossInfo } from '#proto/family';
import { Global } from '../../core/Global';
import { checkIsEnough } from '../../core/helpers/requirements';
import { readLater } from '../../core/tables/readLater';
import { settingsOf } from '../../core/tables/simpleRecords';
import { familyActiveTables } from './tables';
import { FengmoChallenge } from './terms';

/** How the guild's boss and its fengmo stand. */
export class FamilyActiveModel extends readLater(familyActiveTables) {
  fengmoGrade = 1;
  bossInfo: SC889_FamilyBossInfo | undefined;
  /** The player's inspires, by their type. */
  bossGuwu = [0, 0];
  bossGuwuAttri: StringIntKeyValue[] | undefined;

  private _bossConst: Record<string, string> | undefined;

  /** Forgets what belongs to the guild that the player was in. */
  clear() {
    this.bossInfo = this.bossGuwuAttri = undefined;
    this.bossGuwu = [0, 0];
  }

  get familyBossConst(): Record<string, string> {
    return (this._bossConst ??= settingsOf(this.bossConstRows));
  }

  /** One of `FengmoChallenge`. */
  checkChallengeFengmo(layer: number): number {
    if (layer > (Global.model.family.myLvVo?.fengmoLimit ?? 0)) return FengmoChallenge.FAMILY_TOO_LOW;
    const row = this.familyFengmoVos[layer];
    if (!row) return FengmoChallenge.ALL_PASSED;
    return checkIsEnough(row.conditionPars, row.conditionValues)
      ? FengmoChallenge.OPEN
      : FengmoChallenge.CONDITIONS_UNMET;
  }
}
