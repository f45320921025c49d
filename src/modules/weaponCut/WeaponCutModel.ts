import type { ShenBingData } from '#proto/shenbing';
import { single } from '../../core/single';
import { readLater } from '../../core/tables/readLater';
import type { BoneVo } from './BoneVo';
import { weaponCutTables, type WeaponCutVo } from './tables';

/** The two ladders, which share their events. */
export type LadderName = 'cutting' | 'bone';

const byId = <T extends { id: number }>(steps: Record<string, T>) =>
  Object.fromEntries(Object.values(steps).map((step) => [step.id, step]));

/** Where the player stands in weapon cutting and with the bone. It is known once a page has asked. */
export class WeaponCutModel extends readLater(weaponCutTables) {
  static get instance(): WeaponCutModel {
    return single(WeaponCutModel);
  }

  /** The role and the weapon that are shown and raised: a player has one of each. */
  readonly currentselect = 1;
  readonly weaponselect = 0;
  /** By `type`. */
  readonly Role1Weaponinfo: (ShenBingData | undefined)[] = [];
  readonly Role2Weaponinfo: (ShenBingData | undefined)[] = [];
  readonly Role3Weaponinfo: (ShenBingData | undefined)[] = [];
  Boneinfo: ShenBingData | undefined;
  /** Ids of the active weapon skills. */
  isActivate: readonly number[] | undefined;

  private _cuttingById: Record<number, WeaponCutVo> | undefined;
  private _bonesById: Record<number, BoneVo> | undefined;

  /** Steps by their id, as tasks report them. */
  get WeaponCutDatas(): Record<number, WeaponCutVo | undefined> {
    return (this._cuttingById ??= byId(this.weaponcutvos));
  }

  get BoneDatas(): Record<number, BoneVo | undefined> {
    return (this._bonesById ??= byId(this.bonevos));
  }

  /** Ascending, as an object lists its numbers. */
  get weaponSkillId(): number[] {
    return Object.keys(this.weaponCutSkill).map(Number);
  }

  get weaponinfo(): ShenBingData | undefined {
    return this.Role1Weaponinfo[this.weaponselect];
  }

  setWeaponinfo(position: ShenBingData) {
    const role = [this.Role1Weaponinfo, this.Role2Weaponinfo, this.Role3Weaponinfo][position.orderBy - 1];
    if (role) role[position.type] = position;
  }

  isSkillActive(id: number): boolean {
    return !!this.isActivate?.includes(id);
  }
}
