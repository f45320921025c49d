import type { SpritePoint } from '#proto/base';
import type { SC1071_MammonCopyDataUpdate, SC1996_MaterialCopyInsideInfo } from '#proto/copymap';
import { BuffType } from '../../core/BuffType';
import { TIP_LEVEL } from '../../core/commonWords';
import { Global } from '../../core/Global';
import { groupBy } from '../../core/helpers/groupBy';
import { checkIdEnoughByStr } from '../../core/helpers/requirements';
import { single } from '../../core/single';
import type { TbExpCopyAuto } from '../../core/tables/TbExpCopyAuto';
import type { TbMaterialCopy } from '../../core/tables/TbMaterialCopy';
import type { TbSingleCopy } from '../../core/tables/TbSingleCopy';
import { CopyUIVo } from './CopyUIVo';
import { currentLevel, EXP_BONUS } from './terms';
import { TrialState } from './TrialState';

const TIP_NOTHING_TO_SWEEP = 512;

/** One source of more experience in the experience dungeon and the trial. */
export interface ExpBonus {
  readonly percent: number;
  readonly link: number;
  isActive(): boolean;
}

const hasBuff = (id: string) => {
  const hero = Global.model.entityMgr.getMainChar();
  return !!hero && Global.model.buffSystem.checkHasBuff(hero, id);
};

const hasGoldCard = () => {
  const { privilege } = Global.model;
  return privilege.getPrivilegeInfo(privilege.PRIVILEGE_TYPE.GOLD);
};

/** All dungeons: the one that the player is in, the day's counts, the last result. Leaving resets nothing. */
export class CopyModel extends TrialState {
  static get Instance(): CopyModel {
    return single(CopyModel);
  }

  // The dungeon that the player is in.

  /** Message 180 has come since he asked to enter. */
  copyInfoFlag = false;
  monsterCount = 0;
  killNum = 0;
  /** Server time. */
  endTime = 0;
  /** Seconds that a result shows. */
  overCd = 0;
  /** Its meaning belongs to the kind of dungeon. */
  extraParam = '';
  /** The wave, and its monsters. */
  curMonIndex = 0;
  curCopyrefreshCount = 0;
  callNum = 0;
  explevelItemNum = 0;
  isOpenFight = false;
  expViewState = 0;
  materialInfo: SC1996_MaterialCopyInsideInfo | undefined;
  nextFindPos: SpritePoint | undefined;
  goldGodCopyInfo: SC1071_MammonCopyDataUpdate | undefined;
  /** Kills by template. */
  goldGodKillMonsters: Record<string, number | undefined> = {};

  // Results and sweeps.

  settleSuccess = false;
  settleItemId = '';
  /** A level's map, a material dungeon, or `GameEnum.ALL_COPIES`. */
  settleMapID = '';
  isSweepIng = false;
  curSweepID = '';
  /** False: the hall stays closed once, after the next material dungeon. */
  isShowMaterialCopyForOutCopy = true;

  // The experience dungeon.

  /** Entries left and bought today. */
  expCount = 0;
  buyCount = 0;
  curCroessCell = -1;
  CroessSorce = 0;
  monsterkillNum = 0;
  rewardCount = 0;
  curChallangeCell = -1;
  /** The experience gained there. */
  refreshTime = 0;
  /** One has been finished since the page was loaded. */
  isActive = false;
  isChallangeExp: boolean | -1 = -1;
  /** Its map. */
  expID = '';
  /** Automatic pickup was switched on for this stay only. */
  ischangeSet = false;

  readonly expBonuses = {
    firstTopUp: {
      percent: EXP_BONUS.firstTopUp,
      link: 621,
      isActive: () => hasBuff(BuffType.PLAYER_BUFF.SK_expRate2),
    },
    goldCard: { percent: EXP_BONUS.goldCard, link: 785, isActive: hasGoldCard },
    weeklyGift: {
      percent: EXP_BONUS.weeklyGift,
      link: 780,
      isActive: () => hasBuff(BuffType.PLAYER_BUFF.SK_expRate3),
    },
  } satisfies Record<string, ExpBonus>;

  private readonly _records = new Map<string, CopyUIVo>();
  private _levels: Map<string, TbMaterialCopy[]> | undefined;
  private _materialList: CopyUIVo[] | undefined;
  private _autoList: TbExpCopyAuto[] | undefined;

  // ---------------------------------------------------------------- kinds

  /** The name of the monster that a row of the respawn table brings. */
  getSpawnName(spawnId: string): string | undefined {
    const { monsterTemps, mosterresPawn } = Global.model.scene;
    const spawn = mosterresPawn[spawnId];
    return spawn && monsterTemps[spawn.monstermodelid]?.name;
  }

  // ---------------------------------------------------------------- material dungeons

  getCopyUIDataByID(id: string): CopyUIVo {
    let record = this._records.get(id);
    if (!record) this._records.set(id, (record = new CopyUIVo(id)));
    return record;
  }

  /** The levels of each. */
  get materialCopyTypeMap(): ReadonlyMap<string, readonly TbMaterialCopy[]> {
    return (this._levels ??= groupBy(
      Object.values(Global.model.tabBase.tbMaterialCopyData),
      (level) => level.id,
    ));
  }

  /** Numbers the table's own rows. */
  getCopyChildList(id: string): readonly TbMaterialCopy[] {
    const levels = this.materialCopyTypeMap.get(id) ?? [];
    levels.forEach((level, i) => (level.index = i + 1));
    return levels;
  }

  getCurMaterialCopyByType(id: string): TbMaterialCopy | undefined {
    return currentLevel(this.materialCopyTypeMap.get(id) ?? [], (level) =>
      checkIdEnoughByStr(level.condition, level.conditionParam),
    );
  }

  getMaterialCopyInfos(ids: readonly string[]): TbMaterialCopy[] {
    return ids.flatMap((id) => this.getCurMaterialCopyByType(id) ?? []);
  }

  getNextMaterialCopyByType(id: string, index: number): TbMaterialCopy | undefined {
    return this.materialCopyTypeMap.get(id)?.find((level) => level.index === index + 1);
  }

  /** In the order that they had when it was last forced. */
  getMaterialCopyList(force = false): readonly CopyUIVo[] {
    if (force || !this._materialList) {
      const records = [...this.materialCopyTypeMap.keys()].map((id) => this.getCopyUIDataByID(id));
      this._materialList = records.sort((a, b) => a.sort - b.sort);
    }
    return this._materialList;
  }

  /** Empty when the first with a challenge left is too high, or there is none. */
  getFirstCanSweepID(isShowTip = false): string {
    const { tips, user } = Global.model;
    const first = this.getMaterialCopyList().find(({ leftChallengeCount = 1 }) => leftChallengeCount > 0);
    if (first && first.limitLevel <= user.lv) return first.id;
    if (isShowTip && first) tips.showTip(TIP_LEVEL, null, first.limitLevel);
    else if (isShowTip) tips.showTip(TIP_NOTHING_TO_SWEEP);
    return '';
  }

  // ---------------------------------------------------------------- waves of the current map

  getCopyRefreshByWave(wave: number): TbSingleCopy[] {
    const { scene, tabBase } = Global.model;
    return tabBase.tbSingleCopyList.filter((row) => row.mapId === scene.currentMapID && row.wave === wave);
  }

  getCopyrefreshCount(wave: number): number {
    return this.getCopyRefreshByWave(wave).reduce((sum, row) => sum + row.refreshCount, 0);
  }

  upDateCopyrefreshCount() {
    this.curCopyrefreshCount = this.getCopyrefreshCount(this.curMonIndex);
  }

  get curSingleCopy(): TbSingleCopy | undefined {
    return this.getCopyRefreshByWave(this.curMonIndex).find(({ index }) => index === 0);
  }

  // ---------------------------------------------------------------- the experience dungeon

  getexpConstantByKey(key: string): string {
    return Global.model.tabBase.ExpCopyConstantData[key]?.content ?? '';
  }

  getExpBaseByKey(key: string): string {
    return Global.model.tabBase.tbExpCopyBaseData[key]?.content ?? '';
  }

  get autoList(): readonly TbExpCopyAuto[] {
    const { tbExpCopyAutoData } = Global.model.tabBase;
    return (this._autoList ??= Object.values(tbExpCopyAutoData).sort((a, b) => a.id - b.id));
  }

  /** In percent. */
  getExpCopyAddRate(): number {
    return Object.values(this.expBonuses).reduce((sum, one) => sum + (one.isActive() ? one.percent : 0), 0);
  }
}
