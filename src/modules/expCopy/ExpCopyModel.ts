import { BuffType } from '../../core/BuffType';
import { Global } from '../../core/Global';
import { EXP_BONUS, sumOfBonuses } from './terms';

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

const trialLevels = () =>
  Global.model.tabBase.ExpTrailList.map(({ consumVal }) => parseInt(consumVal, 10) || 0);

/** The experience dungeon, and the trial that spends activity points. */
export class ExpCopyModel {
  /** Entries left and bought today. */
  expCount = 0;
  buyCount = 0;
  monsterkillNum = 0;
  /** The experience gained there. */
  refreshTime = 0;
  /** One has been finished since the page was loaded. */
  isActive = false;
  /** Its map. */
  expID = '';
  /** Automatic pickup was switched on for this stay only. */
  ischangeSet = false;
  /** The level with which the player began the trial. */
  preLv: number | undefined;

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

  get levelsGained(): number {
    return Global.model.roleLvUp.getLevelsFrom(this.refreshTime);
  }

  getexpConstantByKey(key: string): string {
    return Global.model.tabBase.ExpCopyConstantData[key]?.content ?? '';
  }

  getExpBaseByKey(key: string): string {
    return Global.model.tabBase.tbExpCopyBaseData[key]?.content ?? '';
  }

  /** In percent. */
  getExpCopyAddRate(): number {
    return sumOfBonuses((source) => this.expBonuses[source].isActive());
  }

  // ---------------------------------------------------------------- the trial

  getExpMapId(): string {
    return Global.model.tabBase.ExpTrailData.mapid?.content ?? '';
  }

  /** How many layers the player's level has opened. */
  getExpLayerLv(): number {
    const closed = trialLevels().findIndex((level) => level > Global.model.user.lv);
    return closed < 0 ? trialLevels().length : closed;
  }

  /** The level that opens the next layer, or opened the last. */
  getExpLv(): number {
    return trialLevels()[this.getExpLayerLv()] ?? trialLevels().at(-1) ?? 0;
  }

  isExpMax(): boolean {
    return Global.model.user.lv >= (trialLevels().at(-1) ?? 0);
  }
}
