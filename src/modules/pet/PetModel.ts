import type { PetInfoData } from '#proto/common';
import { PropertyType } from '../../core/attributes/PropertyType';
import { Dictionary } from '../../core/Dictionary';
import { Global } from '../../core/Global';
import { Single, single } from '../../core/single';
import { Trace } from '../../core/Trace';
import { PetElvesVo } from './elves/PetElvesVo';
import { PetNvShenVo } from './goddess/PetNvShenVo';
import { PetUIVo } from './PetUIVo';
import { PetVo } from './PetVo';
import type { TbNvShenEquip } from './tables';
import { FROST_PET, isFilled } from './terms';

type PetInfo = Pick<PetInfoData, 'petId' | 'id' | 'skillIds'>;

const sum = (values: readonly number[]) => values.reduce((all, value) => all + value, 0);

/** The player's pets, his elves and his goddess. */
export class PetModel extends Single {
  static get instance(): PetModel {
    return single(PetModel);
  }

  readonly curPetVo = new PetUIVo();
  readonly curNvShen = new PetNvShenVo();
  /** The end of the elves' trial in server time, also when it is over; 0 without one. */
  ElvesTrialTime = 0;
  /** By the goddess's sets: how many slots are filled, and with what. */
  readonly nvShenEquipCount: Record<number, number | undefined> = {};
  readonly nvShenEquipData: Record<number, readonly string[] | undefined> = {};
  /** What her last boss has left, each as "item,count"; and its template. */
  nvShenDrop: string[] = [];
  curNvShenBossID = '';

  private _petList: Dictionary<number, PetVo> | undefined;
  private _curElves: PetElvesVo | undefined;
  private _nvShenEquipList: TbNvShenEquip[] | undefined;

  // ---------------------------------------------------------------- pets

  /** By their kind. */
  get petList(): Dictionary<number, PetVo> {
    return (this._petList ??= readPets());
  }

  setPetInfo(list: readonly PetInfo[]) {
    for (const info of list) this.setPetInfoData(info);
  }

  setPetInfoData({ petId, id, skillIds }: PetInfo) {
    const pet = this.petList.get(petId);
    if (!pet) return;
    pet.curId = id;
    if (pet.isActivity && pet.petMainSkill) pet.petMainSkill.isActivation = true;
    if (!pet.petPassiveSkill.keys.length) return;
    for (const skillId of skillIds) {
      const skill = pet.petPassiveSkill.get(skillId);
      if (skill) skill.isActivation = true;
      else Trace.error(`灵宠ID：${id}被动技能不包含技能ID：${skillId}`);
    }
  }

  private get activePets(): PetVo[] {
    return this.petList.values.filter((pet) => pet.isActivity);
  }

  /** The freeze level of all activated pets. */
  calcTotalMb(): number {
    const levels = this.activePets.map(
      ({ baseData }) => Math.trunc(baseData.propertyObj[PropertyType.MB_LEVEL]) || 0,
    );
    return sum(levels) + (this.isActivePet(FROST_PET.petId) ? FROST_PET.level : 0);
  }

  checkHasActivePet(): boolean {
    return this.activePets.length > 0;
  }

  isActivePet(petId: number): boolean {
    return !!this.petList.get(petId)?.isActivity;
  }

  /** The place of the first pet that can be raised or activated; -1 for none. */
  get petRedPointIndex(): number {
    return this.petList.values.findIndex((pet) => pet.isCanUp);
  }

  // ---------------------------------------------------------------- elves

  get curElves(): PetElvesVo {
    return (this._curElves ??= new PetElvesVo(Global.model.user.userData?.elfId ?? 0));
  }

  get elvesSkillIDS(): number[] {
    return Object.keys(Global.model.tabBase.tbElvesSkillData).map(Number);
  }

  getElvesConfig(key: string): string {
    return Global.model.tabBase.tbElvesConfigData[key]?.content ?? '';
  }

  // ---------------------------------------------------------------- goddess

  get nvShenSkillIDS(): number[] {
    return Object.keys(Global.model.tabBase.tbNvShenSkillData).map(Number);
  }

  get nvShenEquipList(): TbNvShenEquip[] {
    return (this._nvShenEquipList ??= Object.values(Global.model.tabBase.tbNvShenEquipData));
  }

  get firstCanEquip(): number {
    return Math.max(
      this.nvShenEquipList.findIndex((set) => set.isCanUp),
      0,
    );
  }

  getIsHasEquip(type: number, index: number): boolean {
    return isFilled(this.nvShenEquipData[type]?.[index]);
  }
}

function readPets(): Dictionary<number, PetVo> {
  const { tbPetBaseData, tbPetSkillData } = Global.model.tabBase;
  const pets = new Dictionary<number, PetVo>();
  for (const row of Object.values(tbPetBaseData)) {
    // A row of no kind is only the look of a leased pet.
    if (!row.petId) continue;
    const pet = pets.get(row.petId) ?? new PetVo(row);
    pet.petDic.set(row.id, row);
    pets.set(row.petId, pet);
  }
  for (const skill of Object.values(tbPetSkillData)) {
    const pet = pets.get(skill.petId);
    if (pet && skill.skillType) pet.petMainSkill = skill;
    else pet?.petPassiveSkill.set(skill.skillID, skill);
  }
  return pets;
}
