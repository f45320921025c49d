import { contributions } from '../contributions';
import { Global } from '../Global';
import { single } from '../single';
import { byKey, giveTables, readLater, type TableUse } from './readLater';
import {
  TbContent,
  TbMapEnterCondition,
  TbMapEnterTip,
  TbMobileZoom,
  TbPlatformInfo,
  TbSound,
} from './simpleRecords';
import { TbAvatarBase } from './TbAvatarBase';
import { TbBloodEffect } from './TbBloodEffect';
import { TbElvesBase } from './TbElvesBase';
import { TbMainActivity } from './TbMainActivity';
import { TbMainMenu } from './TbMainMenu';
import { TbMapPublic } from './TbMapPublic';
import { TbPetBase } from './TbPetBase';
import { TbSkill } from './TbSkill';
import { TbSysOpen } from './TbSysOpen';
import { TbSysRelevancy } from './TbSysRelevancy';
import { TbTeleport } from './TbTeleport';
import { TbZhiXianTask } from './TbZhiXianTask';

declare module '../contributions' {
  interface Contributions {
    /** By their names in `Global.model.tabBase`. */
    tables: Record<string, TableUse<unknown>>;
  }
}

/**
 * The tables that many features share. Maps are walked in the order of whole-number keys, then in that of the
 * table.
 */
export const sharedTables = {
  tbAvatarBaseData: byKey('avatarBase_1', TbAvatarBase),
  tbBloodEffectData: byKey('bloodEffect_1', TbBloodEffect),
  tbElvesBaseData: byKey('elves_1', TbElvesBase),
  tbElvesConfigData: byKey('elves_3', TbContent),
  tbMainActivityData: byKey('activities_main_1', TbMainActivity),
  tbMainMenuData: byKey('mainMenu_1', TbMainMenu),
  tbMapEnterConditionData: byKey('map_public_2', TbMapEnterCondition),
  tbMapEnterTipData: byKey('map_public_3', TbMapEnterTip),
  tbMapPublicData: byKey('map_public_1', TbMapPublic),
  tbMobileZoomData: byKey('mobileZoom_1', TbMobileZoom),
  tbPetBaseData: byKey('pet_1', TbPetBase),
  tbPlatformInfoData: byKey('platform_2', TbPlatformInfo),
  tbSkillData: byKey('skill_skills_1', TbSkill),
  tbSoundVoData: byKey('sound_1', TbSound),
  tbSysOpenData: byKey('systemOpen_1', TbSysOpen),
  tbSysRelevancyData: byKey('systemOpen_2', TbSysRelevancy),
  tbTeleportData: byKey('map_teleport_1', TbTeleport),
  tbZhiXianTaskData: byKey('task_zhixian_1', TbZhiXianTask),
};

/**
 * The tables that all may ask for, each read when somebody first does, and kept. One that a single feature reads is
 * declared there, in its `tables.ts`, and comes here through its door:
 *
 *     export const tables = gemTables;
 *     declare module '../../core/tables/TabBaseModel' {
 *       interface TabBaseModel extends Read<typeof tables> {}
 *     }
 */
export class TabBaseModel extends readLater(sharedTables) {
  constructor() {
    super();
    giveTables(this, contributions.tables ?? {});
  }

  static get instance() {
    return single(TabBaseModel);
  }

  private _platFormActIds: readonly string[] = [];

  /** The activities that the page's platform takes part in; empty until the login knows the platform. */
  get platFormActIds(): readonly string[] {
    return this._platFormActIds;
  }

  initPlatFormActIds() {
    const { pid, subPid } = Global.model.login;
    const fits = (wanted: string, actual?: string) => !wanted || !actual || wanted === actual;
    const rows = Object.values(this.tbPlatformInfoData);
    this._platFormActIds =
      rows.findLast((row) => fits(row.pid, pid) && fits(row.subpid, subPid))?.actIds ?? [];
  }
}
