import { contributions } from '../contributions';
import { Global } from '../Global';
import { checkIsEnough } from '../helpers/requirements';
import { single } from '../single';
import { byKey, giveTables, inOrder, readLater, type TableUse } from './readLater';
import {
  TbArenaChallenge,
  TbArenaRank,
  TbContent,
  TbGoldEquipmentType,
  TbMapEnterCondition,
  TbMapEnterTip,
  TbMobileZoom,
  TbParam,
  TbPlatformInfo,
  TbSound,
  TbForigingNoEquipLinkVo,
  TbVipCopyGuanqiaVo,
} from './simpleRecords';
import { ExpCopyBase } from './ExpCopyBase';
import { ExpTrailVo } from './ExpTrailVo';
import { PlatformGiftVo } from './PlatformGiftVo';
import { TbArenaLevel } from './TbArenaLevel';
import { TbArenaRobot } from './TbArenaRobot';
import { TbAvatarBase } from './TbAvatarBase';
import { TbBloodEffect } from './TbBloodEffect';
import { TbElvesBase } from './TbElvesBase';
import { TbExpCopyAuto } from './TbExpCopyAuto';
import { TbFieldBoss } from './TbFieldBoss';
import { TbGoldEquipmentUpLevel } from './TbGoldEquipmentUpLevel';
import { TbGuide } from './TbGuide';
import { TbHorseSkin } from './TbHorseSkin';
import { TbMainActivity } from './TbMainActivity';
import { TbMainMenu } from './TbMainMenu';
import { TbMapPublic } from './TbMapPublic';
import { TbMaterialCopy } from './TbMaterialCopy';
import { TbNvShenBase } from './TbNvShenBase';
import { TbPetBase } from './TbPetBase';
import { TbPetSkillsGiftBagBase } from './TbPetSkillsGiftBagBase';
import { TbPetSkillsGiftBagBuy } from './TbPetSkillsGiftBagBuy';
import { TbPrivilege } from './TbPrivilege';
import { TbSingleCopy } from './TbSingleCopy';
import { TbSkill } from './TbSkill';
import { TbSysOpen } from './TbSysOpen';
import { TbSysRelevancy } from './TbSysRelevancy';
import { TbTeleport } from './TbTeleport';
import { TbTrialCopy } from './TbTrialCopy';
import { TbVipCopyVo } from './TbVipCopyVo';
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
  ExpCopyBaseData: byKey('map_expCopy_1', ExpCopyBase),
  ExpCopyConstantData: byKey('map_expCopy_4', TbContent),
  ExpTrailData: byKey('map_expTrail_2', TbContent),
  ExpTrailList: inOrder('map_expTrail_1', ExpTrailVo),
  tbArenaChallengeData: byKey('arena_3', TbArenaChallenge),
  tbArenaConfigData: byKey('arena_5', TbContent),
  tbArenaLevelData: byKey('arena_1', TbArenaLevel),
  tbArenaRankData: byKey('arena_2', TbArenaRank),
  tbArenaRobotData: byKey('arena_4', TbArenaRobot),
  tbAvatarBaseData: byKey('avatarBase_1', TbAvatarBase),
  tbBloodEffectData: byKey('bloodEffect_1', TbBloodEffect),
  tbElvesBaseData: byKey('elves_1', TbElvesBase),
  tbElvesConfigData: byKey('elves_3', TbContent),
  tbExpCopyAutoData: byKey('map_expCopy_2', TbExpCopyAuto),
  tbExpCopyBaseData: byKey('map_expCopy_3', TbContent),
  tbFieldBossData: byKey('boss_field_1', TbFieldBoss),
  tbGoldEquipmentTypeData: byKey('item_goldEquip_1', TbGoldEquipmentType),
  tbGoldEquipmentUpLevelData: byKey('item_goldEquip_2', TbGoldEquipmentUpLevel),
  tbGuideData: byKey('guide_1', TbGuide),
  tbHorseSkinData: byKey('horse_3', TbHorseSkin),
  tbMainActivityData: byKey('activities_main_1', TbMainActivity),
  tbMainMenuData: byKey('mainMenu_1', TbMainMenu),
  tbMapEnterConditionData: byKey('map_public_2', TbMapEnterCondition),
  tbMapEnterTipData: byKey('map_public_3', TbMapEnterTip),
  tbMapPublicData: byKey('map_public_1', TbMapPublic),
  tbMaterialCopyData: byKey('map_materialCopy_1', TbMaterialCopy, 'childId'),
  tbMobileZoomData: byKey('mobileZoom_1', TbMobileZoom),
  tbNvShenBaseData: byKey('nvshen_1', TbNvShenBase),
  tbPetBaseData: byKey('pet_1', TbPetBase),
  tbPetSkillsGiftBagBaseData: byKey('pet_giftBag_1', TbPetSkillsGiftBagBase),
  tbPetSkillsGiftBagBuyData: byKey('pet_giftBag_2', TbPetSkillsGiftBagBuy),
  tbPlatFormGiftDate: byKey('platform_1', PlatformGiftVo, 'identity'),
  tbPlatformInfoData: byKey('platform_2', TbPlatformInfo),
  tbPrivilegeList: byKey('vip_privilege_1', TbPrivilege, 'type'),
  tbSingleCopyList: inOrder('map_singleCopy_1', TbSingleCopy),
  tbSkillData: byKey('skill_skills_1', TbSkill),
  tbSoundVoData: byKey('sound_1', TbSound),
  tbSysOpenData: byKey('systemOpen_1', TbSysOpen),
  tbSysRelevancyData: byKey('systemOpen_2', TbSysRelevancy),
  tbTeleportData: byKey('map_teleport_1', TbTeleport),
  tbTrialConfigData: byKey('vip_trialConfig_1', TbParam),
  tbTrialCopyData: byKey('map_trialCopy_1', TbTrialCopy),
  tbZhiXianTaskData: byKey('task_zhixian_1', TbZhiXianTask),
  /** The floors of the VIP trial. */
  vipCopyVos: byKey('vip_vipTrial_1', TbVipCopyVo),
  vipCopyStages: inOrder('vip_vipTrial_2', TbVipCopyGuanqiaVo),
  noEquipLinkRows: inOrder('forging_noEquipLink_1', TbForigingNoEquipLinkVo),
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
  private _stages: Record<number, TbVipCopyGuanqiaVo[]> | undefined;
  private _links: Record<number, Record<number, number>> | undefined;

  get vipCopyCengs(): number[] {
    return Object.values(this.vipCopyVos).map((floor) => floor.id);
  }

  /** The stages of the VIP trial by floor. */
  get vipCopyLevelVos(): Record<number, TbVipCopyGuanqiaVo[]> {
    if (!this._stages) {
      this._stages = {};
      for (const stage of this.vipCopyStages) (this._stages[stage.ceng] ??= []).push(stage);
    }
    return this._stages;
  }

  /** The open floors and the first closed one. */
  get canEnterVipCengs(): number[] {
    const floors = Object.values(this.vipCopyVos);
    const closed = floors.findIndex(
      ({ openMagic, openParam }) => !checkIsEnough(openMagic.split(';'), openParam.split(';')),
    );
    return (closed < 0 ? floors : floors.slice(0, closed + 1)).map((floor) => floor.id);
  }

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

  /** Where equipment is obtained, by rebirth level and position. */
  get noEquipLinks(): Record<number, Record<number, number>> {
    if (!this._links) {
      this._links = {};
      for (const { zsLv, equipPos, linkId } of this.noEquipLinkRows) {
        const [first, last] = equipPos.split('-').map(Number);
        const byPosition = (this._links[zsLv] ??= {});
        for (let position = first; position <= last; position++) byPosition[position] = linkId;
      }
    }
    return this._links;
  }
}
