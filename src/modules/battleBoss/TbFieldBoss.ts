import { Global } from '../../core/Global';
import { paramOf } from '../../core/tables/derived';
import { i32, i8, names, numeric, str } from '../../core/tables/fieldTypes';
import { record } from '../../core/tables/record';

/** An item that a boss drops. */
export interface BossAward {
  data: string;
  /** It goes to the boss's owner. */
  affiliation: boolean;
}

/** A boss of the open field. */
export class TbFieldBoss extends record(
  {
    /** Its spawn. */
    id: str,
    /** Group in the lists. */
    type: i8,
    share: i8,
    /** Items for its owner. */
    bestAward: str,
    /** Items for the others. */
    otherAward: str,
    bossIcon: str,
    /** Order within its group. */
    index: i32,
    /** The teleport that leads to it. */
    transferId: names('transfer', str),
    bossNameImg: str,
    levelPicture: str,
    level: i32,
    /** Of the model in the boss window. */
    scale: numeric,
  },
  {
    affiliateAwardIds: (row): string[] | undefined => (row.bestAward ? row.bestAward.split(';') : undefined),
    otherAwardIds: (row): string[] | undefined => (row.otherAward ? row.otherAward.split(';') : undefined),
    affiliateAwardArr: (row): BossAward[] => awardsOf(row.bestAward, true),
    otherAwardArr: (row): BossAward[] => awardsOf(row.otherAward, false),
    allAwardArr: (row): BossAward[] => [...awardsOf(row.bestAward, true), ...awardsOf(row.otherAward, false)],
  },
) {
  /** Its map. */
  get mapId(): string | undefined {
    return Global.model.scene.mosterresPawn[this.id]?.mapid;
  }

  get bossName(): string {
    const { mosterresPawn, monsterTemps } = Global.model.scene;
    return monsterTemps[mosterresPawn[this.id]?.monstermodelid ?? '']?.name ?? '';
  }

  get limitLv(): number | undefined {
    return this.limitOf('checkLv');
  }

  checkCanEnter(showTip = false): boolean {
    return !!this.map?.checkCanEnter(showTip);
  }

  private get map() {
    return Global.model.tabBase.tbMapPublicData[this.mapId ?? ''];
  }

  private limitOf(code: string): number | undefined {
    const { map } = this;
    const param = map && paramOf(map.enterCheckFuncs, map.enterCheckParams, code);
    return param === undefined ? undefined : Number(param);
  }
}

function awardsOf(ids: string, affiliation: boolean): BossAward[] {
  return ids ? ids.split(';').map((data) => ({ data, affiliation })) : [];
}
