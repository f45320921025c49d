import { TEXT_CONDITION_UNMET, TEXT_INACTIVE } from '../commonWords';
import { Global } from '../Global';
import { Lang } from '../Lang';
import { i32, str } from './fieldTypes';
import { record } from './record';

/** Behind the name of a place: "可获得". */
const TEXT_GIVES_IT = 3774;

/** The gift pack with which a pet casts its `qunSkill`, against groups. */
export const GROUP_SKILL_PACK = '2';

/** A skill of a pet. */
export class TbPetSkill extends record({
  id: i32,
  petId: i32,
  /** 0: a passive skill. */
  skillType: i32,
  skillID: str,
  /** What unlocks it. */
  costType: str,
  costValue: str,
  linkID: i32,
  /** Used instead by players with the second gift pack of skills. */
  qunSkill: str,
}) {
  private _isActivated = false;

  /** An activated pet has all its skills. */
  get isActivation(): boolean {
    return this._isActivated || Global.model.pet.isActivePet(this.petId);
  }
  set isActivation(value: boolean) {
    this._isActivated = value;
  }

  get skillVO() {
    return Global.model.skillConfig.getSkillTemplate(this.skillID);
  }

  /** What is shown while it is locked. */
  get activiteTxt(): string {
    if (this.costType === 'checkPetLv') return Lang.get(TEXT_CONDITION_UNMET);
    if (this.costType !== 'consumItem') return Lang.get(TEXT_INACTIVE);
    return `${Global.model.user.linkVos[this.linkID]?.name ?? ''}\n${Lang.get(TEXT_GIVES_IT)}`;
  }
}
