import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import type { TbMapPublic } from '../../core/tables/TbMapPublic';
import { AddState, addStateOf } from '../../ui/copy/EntryOffer';
import type { TbMaterialCopy } from './tables';
import { copyWithNoble } from './terms';

/** Added to the place of a dungeon that offers nothing more today. */
const SPENT = 100;

/** A material dungeon, or one of its levels: the id of the dungeon is also the map of its first level. */
export class CopyUIVo {
  readonly copyWithNoble = copyWithNoble;
  /** Challenges bought today. */
  buyCount = 0;
  private _left: number | undefined;

  constructor(readonly id: string) {}

  /** Nothing until the server has told; 0 for a later level. */
  get leftChallengeCount(): number | undefined {
    return Global.model.materialCopy.materialCopyTypeMap.has(this.id) ? this._left : 0;
  }
  set leftChallengeCount(value: number | undefined) {
    this._left = value;
  }

  get mapData() {
    return Global.model.scene.mapCfgClient[this.id];
  }

  get mapPublicData(): TbMapPublic | undefined {
    return Global.model.tabBase.tbMapPublicData[this.id];
  }

  get limitLevel(): number {
    return this.mapPublicData?.limitLevel ?? 0;
  }

  get materialData(): TbMaterialCopy | undefined {
    return Global.model.tabBase.tbMaterialCopyData[this.id];
  }

  get reward() {
    return this.isMaterial ? this.materialData?.rewardArr : undefined;
  }

  get isInSweep(): boolean {
    const { isSweepIng, curSweepID } = Global.model.materialCopy;
    return this.isMaterial && isSweepIng && curSweepID === this.id;
  }

  get sort(): number {
    const { materialData, leftChallengeCount = 1 } = this;
    if (!this.isMaterial || !materialData) return 0;
    const limit = { itemId: materialData.buyArr[0], allowance: copyWithNoble[this.id] };
    const isSpent = leftChallengeCount <= 0 && addStateOf(limit) !== AddState.OPEN;
    return materialData.soft + (isSpent ? SPENT : 0);
  }

  private get isMaterial(): boolean {
    return this.mapData?.copyType === GameEnum.MAP_COPY_TYPE_MATERIAL;
  }
}
