import type { EmpyrealRankData } from '#proto/empyreal';
import { ActivityIds } from '../../core/ActivityIds';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import type { TbEmpyrealMap } from './tables';
import { rewardOfPlace } from './terms';

/** By `punishModel`. */
const RELIVE_TEXTS = [3557, 3558, 3559, 3560];

/** The cross-server tower, as the server has last told it. */
export class EmpyrealModel {
  personalRankList: readonly EmpyrealRankData[] = [];
  familyRankList: readonly EmpyrealRankData[] = [];
  /** Places count from 1; 0 for none. */
  personRank = 0;
  personScore = 0;
  familyRank = 0;
  /** On this layer; nothing from a server that does not tell. */
  kills: number | undefined;
  transferNextTime = 0;
  /** That transfer takes him up a layer. */
  ascends = false;

  /** Only on a layer. */
  get curMapData(): TbEmpyrealMap | undefined {
    return Global.model.tabBase.tbEmpyrealMapData[Global.model.scene.currentMapID];
  }

  get nextMapData(): TbEmpyrealMap | undefined {
    const here = this.curMapData;
    const layers = Object.values(Global.model.tabBase.tbEmpyrealMapData);
    return here && layers.find(({ layer }) => layer === here.layer + 1);
  }

  /** The chest is the first prize: it is with whoever leads. */
  get chestHolder(): EmpyrealRankData | undefined {
    return this.personalRankList[0];
  }

  get curActivity() {
    return Global.model.daily.huodongVos[ActivityIds.GUILD_BOSS];
  }

  get curReliveInfo(): string {
    const text = RELIVE_TEXTS[this.curMapData?.punishModel ?? -1];
    return text ? Lang.get(text) : '';
  }

  getConfig(key: string): string | undefined {
    return Global.model.tabBase.tbEmpyrealConfigData[key]?.value;
  }

  /** "item,count;…", empty for a place that wins nothing. */
  rewardOf(place: number): string {
    return rewardOfPlace(Global.model.tabBase.tbEmpyrealRewardList, place)?.reward ?? '';
  }
}
