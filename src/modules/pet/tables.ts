import { TEXT_INACTIVE } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { i32, names, str } from '../../core/tables/fieldTypes';
import { byKey } from '../../core/tables/readLater';
import { record } from '../../core/tables/record';
import { TbNvShenBase } from './goddess/TbNvShenBase';
import { TEXT_CONDITION_UNMET } from './terms';

/** Behind the name of a place: "可获得". */
const TEXT_GIVES_IT = 3774;

/** A skill of a pet. */
export class TbPetSkill extends record({
  id: i32,
  petId: i32,
  /** 0: a passive skill. */
  skillType: i32,
  skillID: names('skill', str),
  /** What unlocks it. */
  costType: str,
  costValue: str,
  linkID: names('link', i32),
  /** Used instead by players with the second gift pack of skills. */
  qunSkill: names('skill', str),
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

/** A skill of the elves. */
export class TbElvesSkill extends record({
  /** Also its slot. */
  id: i32,
  /** What activates it. */
  costType: str,
  costValue: str,
  effect: str,
  skillID: names('skill', str),
  /** Where it is obtained. */
  linkID: names('link', i32),
}) {
  isActivation = false;

  get activiteTxt() {
    return Lang.get(TEXT_CONDITION_UNMET);
  }
}

const TEXT_NEEDS_ITS_RELIC = 3206;

/** A skill of the goddess. */
export class TbNvShenSkill extends record({
  id: i32,
  /** What activates it. */
  costType: str,
  costValue: str,
  /** How much more, by skill. */
  effect: str,
  skillID: names('skill', str),
  /** Where it is obtained. */
  linkID: names('link', i32),
}) {
  isActivation = false;

  get activiteTxt() {
    return Lang.get(TEXT_NEEDS_ITS_RELIC);
  }
}

/** A set of equipment of the goddess. */
export class TbNvShenEquip extends record(
  {
    id: i32,
    /** Its items. */
    equips: names('item', str),
    rewardParam: str,
    /** The item shown for it. */
    showID: names('item', str),
    title: str,
  },
  {
    equipList: (row) => row.equips.split(','),
    /** Set, place and item of each. */
    equipPosList: (row) => row.equips.split(',').map((equip, i) => [String(row.id), String(i), equip]),
  },
) {
  readonly isCanUp = false;
}

export const petTables = {
  tbNvShenBaseData: byKey('nvshen_1', TbNvShenBase),
  tbPetSkillData: byKey('pet_2', TbPetSkill),
  tbElvesSkillData: byKey('elves_2', TbElvesSkill),
  tbNvShenSkillData: byKey('nvshen_3', TbNvShenSkill),
  tbNvShenEquipData: byKey('nvshen_2', TbNvShenEquip),
};
